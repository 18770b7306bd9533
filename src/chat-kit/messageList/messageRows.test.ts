/*
 * Checks how `messageRows` groups messages, where it puts day separators and how it counts
 * readers.
 */
import type { ChatMessage } from '../../platform/chat/records';
import { messageRows } from './messageRows';

/**
 * The time has no zone, so it is parsed as local time, and `getDate()` below gives the same day
 * wherever the test runs.
 */
const message = (user: string, time: string, type: ChatMessage['type'] = 'regular') => ({
  ...{ id: `${user}${time}`, type, created_at: new Date(`2026-12-${time}`) },
  user: { id: user },
});

test('messages of one sender and day stand together', () => {
  const rows = messageRows(
    [
      message('1', '22T08:00'),
      message('1', '22T08:01'),
      message('1', '22T08:02'),
      message('1', '23T07:00'),
      message('2', '23T07:01'),
      message('2', '23T07:02', 'deleted'),
      message('2', '23T07:03'),
    ],
    {},
  );
  // The deleted message stands alone and also parts its neighbours, though one sender wrote all
  // three within two minutes.
  expect(rows.map(({ groupStyle }) => groupStyle)).toEqual([
    ...['top', 'middle', 'bottom', 'single', 'single', 'single', 'single'],
  ]);
  expect(rows.map(({ dateSeparator }) => dateSeparator?.getDate())).toEqual([
    ...[22, undefined, undefined, 23, undefined, undefined, undefined],
  ]);
});

test('the others count as readers up to their read marks', () => {
  const mark = (id: string, time: string) => ({
    [id]: { user: { id }, last_read: new Date(`2026-12-${time}`), unread_messages: 0 },
  });
  const read = { ...mark('1', '22T09:00'), ...mark('2', '22T08:00'), ...mark('3', '22T08:30') };
  const rows = messageRows([message('1', '22T08:00'), message('1', '22T08:15')], read, '1');
  // A mark at exactly 08:00 covers the message of 08:00, so '2' and '3' have read the first and
  // only '3' the second.
  expect(rows.map(({ readBy }) => readBy)).toEqual([2, 1]);
});
