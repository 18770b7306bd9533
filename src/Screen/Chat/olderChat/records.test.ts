/*
 * Pins down how the list of older chats is ordered and how one more unread message is counted.
 */
import type { ConversationSummary } from '../../../api/records/chatLookups';
import { countMessage, sortConversations } from './records';

const conversation = (
  twilio_conv_id: string,
  unread_count = 0,
  last_message_created_at: string | null = null,
): ConversationSummary => ({
  twilio_conv_id,
  unread_count,
  last_message_created_at,
  name: twilio_conv_id,
});

test('unread conversations come first, then the newest; a date that is none is the oldest', () => {
  const sorted = sortConversations([
    conversation('none', 2),
    conversation('read', 0, '2024-01-08T10:00:00Z'),
    conversation('early', 2, '2024-01-08T09:00:00Z'),
    conversation('wrong', 2, 'soon'),
    conversation('late', 2, '2024-01-08T11:00:00Z'),
  ]);
  // 'none' and 'wrong' both get the time 0, so they tie and keep the order in which they were
  // given. 'read' is last although it has a valid date, since the unread count is compared first.
  expect(sorted.map(({ name }) => name)).toEqual(['late', 'early', 'none', 'wrong', 'read']);
});

test('a message counts in its conversation only', () => {
  const counts = (sid: string) =>
    countMessage([conversation('CH1', 99), conversation('CH2')], sid)?.map(
      ({ unread_count }) => unread_count,
    );
  expect(counts('CH1')).toEqual([100, 0]);
  // CH3 isn't in the list, so both counts stay.
  expect(counts('CH3')).toEqual([99, 0]);
  expect(countMessage(undefined, 'CH1')).toBeUndefined();
});
