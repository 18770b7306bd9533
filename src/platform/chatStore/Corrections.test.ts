/*
 * Shows that a waiting correction counts as overtaken only by an edit that is later than the one
 * he saw and isn't his own last one.
 */
import { Corrections } from './Corrections';
import type { PendingTask } from './PendingTask';

const at = (minute: number) => new Date(2026, 0, 5, 9, minute);

const correction = (seen: Date): PendingTask => ({
  channelId: 'ward',
  channelType: 'messaging',
  messageId: 'dose',
  type: 'update-message',
  payload: [{ id: 'dose', text: '5 ml' }, seen],
});

test.each([
  ['his own, which was on its way when he wrote', 1, false],
  ['one from another device', 2, true],
])('a correction that has waited meets %s', async (_, corrected, isOvertaken) => {
  const corrections = new Corrections();
  // He saw 9:00 and his own edit was taken at 9:01: a channel that reports 9:01 matches the note,
  // one that reports 9:02 doesn't.
  corrections.note(correction(at(0)), { edited_at: at(1) } as never);
  const channel = { getMessages: async () => ({ messages: [{ edited_at: at(corrected) }] }) };
  const found = await corrections.haveOvertaken(correction(at(0)), channel as never);
  expect(found).toBe(isOvertaken);
});
