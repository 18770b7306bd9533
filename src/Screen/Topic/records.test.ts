/*
 * Checks the functions that turn topics and comments into shown words: times, writers, earlier
 * texts and the two lines of a row. Clock and language are set before each test, since the
 * expected strings depend on both. The tables pass objects with little more than the fields their
 * function reads.
 */
import type { DoctorTopic } from '../../api/records/topics';
import { changeLanguage } from '../../i18n/i18n';
import {
  authorOf,
  isByDoctor,
  lastTimeOf,
  rowTextsOf,
  timeText,
  topicTimeText,
  versionsOf,
  writerOf,
} from './records';

const account = (name: string) => ({ name, avatar: null });

beforeEach(async () => {
  // Distances below count from this moment: 11:05 on the day before is 23 hours back, 09:05 is 25.
  jest.useFakeTimers({ now: new Date('2024-07-04T10:05:00+07:00') });
  await changeLanguage('vi');
});

// An unedited item changes from a distance to a date between 23 and 25 hours. An edited one skips
// the distance, and without UpdatedAt its label stands with nothing after it.
it.each([
  ['ten seconds ago', { CreatedAt: '2024-07-04T10:04:50+07:00' }, 'vài giây trước'],
  ['23 hours ago', { CreatedAt: '2024-07-03T11:05:00+07:00' }, 'một ngày trước'],
  ['25 hours ago', { CreatedAt: '2024-07-03T09:05:00+07:00' }, '09:05 - 3/7/2024'],
  [
    'edited since',
    { CreatedAt: '2024-07-01T00:00:00Z', UpdatedAt: '2024-07-03T09:05:00+07:00', edited: true },
    'Sửa lần cuối: 09:05 - 03/07/2024',
  ],
  ['edited, nobody knows when', { edited: true }, 'Sửa lần cuối: '],
])('tells the time of an item written %s', (_, item, shown) => {
  expect(timeText(item)).toBe(shown);
});

it("names the year in a patient's list where it isn't the present one", () => {
  const at = (updated_at: string) => lastTimeOf({ updated_at } as DoctorTopic);
  expect(at('2024-07-02T09:05:00+07:00')).toBe('09:05 - 02/07');
  expect(at('2023-07-02T09:05:00+07:00')).toBe('09:05 - 02/07/23');
});

it('tells in a list how long ago a topic changed, of an older one the date', () => {
  expect(topicTimeText('2024-07-04T05:05:00+07:00')).toBe('5 giờ trước');
  expect(topicTimeText('2024-07-03T09:05:00+07:00')).toBe('3/7/2024');
  expect(topicTimeText()).toBe('');
});

// A person record comes before a doctor's. One whose user is null ends the search there, so no
// name is found.
it.each([
  ['a patient', { person: { user: account('Hoa') }, doctor: null }, 'Hoa'],
  ['a doctor', { doctor: { User: account('Minh') } }, 'Minh'],
  [
    'whom `personInfo` names',
    { personInfo: { user: account('An') }, person: { user: account('Hoa') } },
    'An',
  ],
  ['a patient without an account', { person: { user: null } }, undefined],
  ['nobody', {}, undefined],
])('finds the writer: %s', (_, item, name) => {
  expect(authorOf(item)?.name).toBe(name);
});

// 3 is the reader's own account id, so "Anh" gives way to "Bạn". A doctor without an account can't
// be matched and keeps his plain name.
it.each([
  ['a patient', { doctor: null }, ''],
  ['a colleague', { doctor: { User: { id: 7, name: 'Đức' } } }, 'Đức: '],
  ['a colleague without an account', { doctor: { name: 'Đức' } }, 'Đức: '],
  ['the doctor', { doctor: { user: { id: 3, name: 'Anh' } } }, 'Bạn: '],
])('under a patient’s name nobody else speaks unnamed: %s', (_, written, writer) => {
  expect(writerOf(written, 3)).toBe(writer);
});

it('lists the earlier texts from the latest on, each by the writer of the item', () => {
  const item = { doctor: { User: account('Minh') }, edited: true, UpdatedAt: '2024-07-03' };
  const version = (content: string) => ({ title: null, content, updated_at: `day of ${content}` });
  const detail = { content: 'D', update_histories: ['A', 'B', 'C'].map(version) };
  const versions = versionsOf(item, detail);
  expect(versions.map(({ content }) => content)).toEqual(['D', 'C', 'B', 'A']);
  expect(versions[1]).toMatchObject({ CreatedAt: 'day of C' });
  // Only the first entry takes over `edited`; an earlier text is dated by its own CreatedAt.
  expect(versions[1]?.edited).toBeUndefined();
  expect(versions.every((one) => authorOf(one)?.name === 'Minh' && isByDoctor(one))).toBe(true);
  // reverse() works in place, so it must meet the mapped copy and not the caller's array.
  expect(detail.update_histories[0]?.content).toBe('A');
});

/**
 * The defaults make a plain discussion, and `rest` comes last to override them. The cast lets so
 * incomplete an object pass as a DoctorTopic.
 */
const topic = (rest: object) =>
  ({ type: 8, title: null, content: 'Hỏi', medias: [], latest_comment: null, ...rest }) as never;
const start_time = '2024-07-05 09:30:00';

// The latest comment beats the picture count, which beats the content: an answered topic with one
// picture shows "Vâng". Without a start_time even type 10 keeps its own title and question.
it.each<[string, DoctorTopic, string, string]>([
  ['a question alone', topic({}), 'Hỏi', 'Hỏi'],
  ['by a colleague', topic({ doctor: { name: 'Lan' }, title: 'Hết đau' }), 'Hết đau', 'Lan: Hỏi'],
  ['three pictures', topic({ title: 'Da', medias: [1, 2, 3] }), 'Da', 'Đã gửi 3 ảnh'],
  [
    'an answer',
    topic({ medias: [1], latest_comment: { content: 'Vâng' }, title: 'Da' }),
    'Da',
    'Vâng',
  ],
  [
    'a visit to the clinic',
    topic({ type: 6, attach: { method: 1, start_time } }),
    '05/07/2024, 09:30',
    'Hẹn đến phòng khám',
  ],
  [
    'a paid service, which has no time',
    topic({ type: 10, title: 'Gói 3 tháng', attach: { service_name: 'Theo dõi' } }),
    'Gói 3 tháng',
    'Hỏi',
  ],
])('sums up a topic: %s', (_, given, title, text) => {
  expect(rowTextsOf(given)).toEqual({ title, text });
});
