import type { Appointment } from '../../../api/records/appointments';
import type { DoctorTopicComment } from '../../../api/records/topics';
import { localTime, toServerTime } from '../../../utils/dates';
import type { PickedAttachment } from '../../../utils/files/pickAttachments';
import { fileLabel, joinComments, mayJoin, messageParts, paymentOf } from './records';

const DOCTOR = 501;
const hoursAgo = (hours: number) => toServerTime(localTime().subtract(hours, 'hour'));
const room = { token: 'open', doctor_id: DOCTOR };

it.each([
  ['today', {}, true],
  ['23 hours ago', { appt_time: hoursAgo(23) }, true],
  ['two days ago', { appt_time: hoursAgo(48) }, false],
  ['at no known time', { appt_time: null }, true],
  ['not confirmed yet', { status: 1 }, false],
  ['without a room', { room_call: null }, false],
  ['whose room isn’t open', { room_call: { ...room, token: null } }, false],
  ['of a colleague', { room_call: { ...room, doctor_id: 502 } }, false],
])('the doctor may join an appointment %s: %#', (_, changes, expected) => {
  const visit = { room_call: room, status: 2, appt_time: hoursAgo(0), ...changes };
  expect(mayJoin(visit as Appointment, DOCTOR)).toBe(expected);
});

it.each([
  [
    { price: 0, status: 1 },
    { tx: 'TopicDetail.noPrice', color: '#0E7C71' },
  ],
  [
    { price: 150_000, status: 3 },
    { tx: 'TopicDetail.paid', color: '#0E7C71' },
  ],
  [
    { price: 150_000, status: 1 },
    { text: '150.000 VNĐ', color: '#C4314B' },
  ],
  [null, {}],
] as const)('the payment of %j', (invoice, expected) => {
  expect(paymentOf(invoice)).toEqual(expected);
});

it('joins fresh comments to the pages read before, each once and as it is now', () => {
  const comment = (id: number, content = 'old') => ({ id, content }) as DoctorTopicComment;
  // The latest moved the last one of the first page on to the second.
  const pages = [5, 4, 3, 2, 2, 1].map((id) => comment(id));
  const joined = joinComments([comment(4), comment(3, 'edited')], pages);
  expect(joined.map(({ id, content }) => `${id} ${content}`)).toEqual([
    '5 old',
    '4 old',
    '3 edited',
    '2 old',
    '1 old',
  ]);
});

it('sends the text first, then documents and untouched photos in their order', () => {
  const scan = { name: 'a.pdf', uri: 'file:a', type: 'application/pdf', category: 'document' };
  const photo = { name: 'b.jpg', path: 'small', type: 'image/jpeg', category: 'image' };
  const files = [scan, { ...photo, uri: { uri: 'large' }, file: 'large' }, scan];
  expect(messageParts({ content: ' ', files: files as PickedAttachment[] })).toEqual([
    ['content', ' '],
    ['files[]', { name: 'a.pdf', uri: 'file:a', type: 'application/pdf' }],
    ['images[]', { name: 'b.jpg', uri: 'large', type: 'image/jpeg' }],
    ['files[]', { name: 'a.pdf', uri: 'file:a', type: 'application/pdf' }],
  ]);
});

it.each([
  ['scan.final.pdf', 'FINA', '#E5252A'],
  ['notes.doc', 'DOC', '#0263D1'],
  ['archive.rar', 'RAR', '#FFB11F'],
  ['report.docx', 'DOCX', '#E5252A'],
])('labels %s', (name, text, color) => {
  expect(fileLabel(name)).toEqual({ text, color });
});
