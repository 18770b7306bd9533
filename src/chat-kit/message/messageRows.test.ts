import type { ChatMessage } from '../../platform/chat/records';
import { messageRows } from './messageRows';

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
      { ...message('1', '22T07:00'), edited_at: '2026-12-22T08:15' },
      message('1', '22T08:00'),
      message('1', '22T08:15'),
      reply,
      { ...reply, show_in_channel: true },
    ],
    marks,
  );
  // Who has read a dose before it was corrected hasn't read the new one.
  expect(rows.map(({ readBy }) => readBy)).toEqual([1, 2, 1, 0, 1]);
});

test('a correction counts as read only where it is seen with the newest messages', () => {
  const times = ['22T08:00', '22T08:01', '22T08:02', '22T08:03', '22T08:04'];
  const [first, second, ...others] = times.map((time) => message('1', time));
  const edited_at = '2026-12-22T08:10';
  const rows = messageRows(
    [{ ...first, edited_at }, { ...second, edited_at }, ...others] as ChatMessage[],
    [new Date('2026-12-22T08:30').getTime()],
  );
  expect(rows.map(({ readBy }) => readBy)).toEqual([0, 1, 1, 1, 1]);
});
