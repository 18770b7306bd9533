/*
 * Feeds small conversations to messageRows and compares one field of every row in order: grouping,
 * the day that begins, or the number of readers.
 */
import type { ChatMessage } from '../../platform/chat/records';
import { messageRows } from './messageRows';

/**
 * The time names no zone and is read as local, so the days expected below hold wherever the tests
 * run.
 */
const message = (user: string, time: string, type: ChatMessage['type'] = 'regular') => ({
  id: `${user}${time}`,
  type,
  created_at: new Date(`2026-12-${time}`),
  user: { id: user },
});

test('messages of one sender stand together above the minute in which he wrote them all', () => {
  const rows = messageRows(
    [
      message('1', '22T08:00:05'),
      message('1', '22T08:00:20'),
      message('1', '22T08:00:59'),
      message('1', '22T08:01'),
      message('1', '23T07:00'),
      message('2', '23T07:01'),
      message('2', '23T07:02', 'deleted'),
      message('2', '23T07:03'),
    ],
    [],
  );
  expect(rows.map(({ groupStyle }) => groupStyle)).toEqual([
    ...['top', 'middle', 'bottom', 'single', 'single', 'single', 'single', 'single'],
  ]);
  expect(rows.map(({ dateSeparator }) => dateSeparator?.getDate())).toEqual([
    ...[22, undefined, undefined, undefined, 23, undefined, undefined, undefined],
  ]);
});

test('the others count as readers up to their read marks, but for answers in a thread only', () => {
  const marks = ['22T08:00', '22T08:30'].map((time) => new Date(`2026-12-${time}`).getTime());
  const reply = { ...message('1', '22T08:15'), parent_id: 'parent' };
  const rows = messageRows(
    [
      message('1', '22T08:00'),
      message('1', '22T08:15'),
      reply,
      { ...reply, show_in_channel: true },
    ],
    marks,
  );
  // Both marks reach 08:00, as an equal mark counts; only 08:30 reaches 08:15. The thread reply
  // gets 0 until show_in_channel makes it count like the message beside it.
  expect(rows.map(({ readBy }) => readBy)).toEqual([2, 1, 0, 1]);
});
