/*
 * Checks the connection of the chat client against a sandbox server, with counts and broken lines
 * set from outside by `send`. The tests run in order and share one client, so each begins with
 * whatever user and line the one before left behind. What the client tells goes into `heard`,
 * which the first test empties with `splice(0)` after each comparison.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { ChatRequestError } from '../../src/platform/chat/records.ts';
import { accountByEmail } from '../doctors/accounts.ts';
import { testServer, until } from '../testServer.ts';

const { ChatClient } = await import('../../src/platform/chat/ChatClient.ts');

const { send, signIn, address } = testServer();

const client = new ChatClient(address);
client.timeout = 2000;
const heard: (number | string)[] = [];
// Puts in two entries per event, so waiting for a length of 4 means waiting for two events. An
// event with `online` shows as 'on' or 'off', another by its type, and a missing count as '-'.
client.on(({ type, online, total_unread_count }) =>
  heard.push(online === undefined ? type : online ? 'on' : 'off', total_unread_count ?? '-'),
);
after(() => client.disconnect());

const credentials = async (user: string) => {
  const { get } = await signIn(user);
  const token: string = (await get('api/go/getStream/generateToken')).body.token;
  return { user: { id: String(accountByEmail(`${user}@zeva.test`)?.id) }, token };
};

const setUnread = (user: string, count: number) =>
  send('POST', 'sandbox/chat-unread', { email: `${user}@zeva.test`, count });

test('one connection per user tells his unread messages, also those of a gap', async () => {
  await setUnread('doctor', 2);
  const { user, token } = await credentials('doctor');
  // Both calls start before either has an answer. They must share one line: `heard` has a single
  // 'on' further down.
  const answers = await Promise.all([client.connect(user, token), client.connect(user, token)]);
  assert.deepEqual(
    answers.map(({ me }) => [me.id, me.total_unread_count]),
    [2, 2].map((count) => [user.id, count]),
  );
  await setUnread('doctor', 3);
  await until(() => heard.length >= 4);
  assert.deepEqual(heard.splice(0), ['on', 2, 'notification.mark_read', 3]);
  assert.equal((await client.connect(user, token)).me.total_unread_count, 3);

  await send('POST', 'sandbox/chat-drop', { email: 'doctor@zeva.test' });
  await until(() => heard.length >= 2);
  // Set only after 'off' was heard, so the 7 has to come with the new connection and not as an
  // event of its own.
  await setUnread('doctor', 7);
  await until(() => heard.length >= 4);
  assert.deepEqual(heard.splice(0), ['off', '-', 'on', 7]);
  assert.equal(client.user?.total_unread_count, 7);
});

test('another user takes the place of the first, who is heard of no more', async () => {
  const doctor = await credentials('doctor');
  const partner = await credentials('partner');
  await client.connect(doctor.user, doctor.token);
  // Not awaited yet, so that the change of user overlaps with it. Awaiting it afterwards shows
  // that it still settles without an error.
  const former = client.connect(doctor.user, doctor.token);
  await client.connect(partner.user, partner.token);
  await former;
  // The doctor's count is set first: by the time the partner's 1 arrives, a 9 meant for the former
  // user would have been sent already.
  await setUnread('doctor', 9);
  await setUnread('partner', 1);
  await until(() => client.user?.total_unread_count === 1);
  assert.deepEqual([client.user?.id, client.user?.total_unread_count], [partner.user.id, 1]);

  await client.registerDevice('phone', 'firebase', partner.user.id, 'zeva-notification');
  client.disconnect();
  await client.setUser(partner.user, partner.token);
  assert.deepEqual(client.user?.devices, [{ id: 'phone' }]);
});

test('a failed sign-in leaves nobody signed in, and tells a refusal from a lost network', async () => {
  const { user } = await credentials('doctor');
  const isRefusal = ({ response }: ChatRequestError) => response?.status === 401;
  await assert.rejects(client.connect(user, 'nonsense'), isRefusal);
  assert.equal(client.user, undefined);
  await assert.rejects(client.setUser(user, 'nonsense'), isRefusal);

  // Here no server answers, so the failure carries no response with status 401, which is what
  // tells it from a refusal.
  const lost = new ChatClient(() => 'http://localhost:9');
  lost.timeout = 100;
  await assert.rejects(lost.connect(user, ''), (failure) => !isRefusal(failure as Error));
  assert.equal(lost.user, undefined);
});
