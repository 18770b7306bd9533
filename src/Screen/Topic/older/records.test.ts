/*
 * Checks the pure helpers behind the older topic screens with literal inputs and outputs: what an
 * invoice shows, how two reads of the comments merge, how a message becomes form parts and how a
 * file is labelled. Colours, text keys and field names are written out, so a change to the palette
 * or to the form sent fails here.
 */
import type { DoctorTopicComment } from '../../../api/records/topics';
import type { PickedAttachment } from '../../../utils/files/pickAttachments';
import { fileLabel, joinComments, messageParts, paymentOf } from './records';

// The price is looked at before the status: 0 is "no price" even with status 1. Above 0, status 3
// means paid and status 1 shows the amount in red. Without an invoice the result is an empty
// object.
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
  // The fresh list goes first, and the first comment of an id stays, so 3 is 'edited' and not
  // 'old'. The 5 stands only in the pages, yet leads, because the result is sorted by falling id.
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
  // The photo's `path` and `uri.uri` differ on purpose: 'large' has to be sent, not 'small'.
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
