/*
 * Runs a real `ChatClient` with replaced requests and checks that a channel comes out right when
 * events, answers and sign-ins cross. `start` signs in the first user and takes the channel
 * `ward`; `result` is the service's answer about it, with a message of minute 5. The tests then
 * dispatch events or change the user, and look at the channel object afterwards.
 */
import axios from 'axios';
import { ChatClient } from './ChatClient';
import type { ChannelQueryResult, ChatEvent } from './records';

const cid = 'messaging:ward';
const [ME, LAN] = [{ id: '1' }, { id: '2' }];
const at = (minute: number) => new Date(minute * 60_000).toISOString();
const message = { id: '5', cid, type: 'regular' as const, user: LAN, created_at: at(5) };

const result: ChannelQueryResult = {
  channel: { id: 'ward', cid, type: 'messaging', name: 'Nội', last_message_at: at(5) },
  members: [ME, LAN].map((user) => ({ user_id: user.id, user })),
  messages: [{ ...message, text: '50 mg', updated_at: at(5) }],
  read: [ME, LAN].map((user) => ({ user, last_read: at(1), unread_messages: 1 })),
};

const start = () => {
  const client = new ChatClient(() => '');
  client.signIn(ME, 'token');
  return { client, channel: client.channel('messaging', 'ward') };
};

test('what happens while the list is on its way outlasts its older answer', async () => {
  const { client, channel } = start();
  const list = async (...events: Omit<ChatEvent, 'cid'>[]) => {
    client.rest.request = async <Reply>() => {
      // The events are dispatched between the request and its answer, so `result` is already out
      // of date when it arrives.
      await Promise.resolve();
      for (const event of events) client.dispatch({ ...event, cid } as ChatEvent);
      return { channels: [result] } as Reply;
    };
    return client.queryChannels({});
  };
  await list(
    { type: 'message.updated', message: { ...message, text: '5 mg', updated_at: at(6) } },
    { type: 'channel.updated', channel: { ...result.channel, name: 'Nội tiết' } },
    { type: 'message.read', user: ME, received_at: at(7) },
    { type: 'message.new', message: { ...message, id: '8', created_at: at(8) } },
    { type: 'member.removed', member: { user_id: LAN.id } },
  );
  // The text updated at minute 6 wins over that of minute 5. The read at 7 covers message 5, and
  // message 8 follows it, which leaves one unread.
  expect(channel.state.messages[0]?.text).toBe('5 mg');
  expect([channel.data.name, channel.countUnread()]).toEqual(['Nội tiết', 1]);
  expect(Object.keys(channel.state.members)).toEqual([ME.id]);

  // The answer still lists the channel, but the removal must win.
  expect(await list({ type: 'notification.removed_from_channel' })).toEqual([]);
});

test('a membership that has ended without a connection has ended here, too', () => {
  const { client, channel } = start();
  // Loaded first, so that there are messages for the missed removal to clear.
  channel.load(result);
  const missed = [{ type: 'notification.removed_from_channel', cid }];
  client.dispatch({ type: 'events.missed', missed });
  expect([channel.hasEnded, channel.state.messages]).toEqual([true, []]);
});

test('what a doctor had begun in a chat doesn’t go on in the name of the next one', async () => {
  const request = jest.spyOn(axios, 'request').mockResolvedValue({ data: {} });
  const { client, channel } = start();
  client.signIn(LAN, 'hers');
  // The channel object keeps the `rest` it was made with, so its call fails before axios is
  // reached.
  await expect(channel.removeMembers(['3'])).rejects.toThrow('Disconnected');
  expect(request).not.toHaveBeenCalled();
  await client.channel('messaging', 'ward').removeMembers(['3']);
  expect(request.mock.lastCall?.[0].headers?.Authorization).toBe('Bearer hers');
});
