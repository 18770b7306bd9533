import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { startService, until } from '../testServer.ts';
import { conversationTokenOf, deliver, olderChatService } from './service.ts';

const { createConversationsClient } = await import(
  '../../src/platform/olderChat/createConversationsClient.ts'
);

const { address } = await startService(olderChatService);
const doctor = accountOf(doctors.anh);
const message = { sid: 'IM1', conversationSid: 'CH1', author: '1002', body: 'Chào anh!' };

/** A client and what it has told so far. */
const open = async (token: string) => {
  const client = await createConversationsClient(address, token);
  after(() => client.shutdown());
  const heard: string[] = [];
  client.on('connectionStateChanged', (state) => heard.push(state));
  client.on('tokenExpired', () => heard.push('expired'));
  client.on('messageAdded', ({ sid }) => heard.push(sid));
  return { client, heard };
};

test('a client hears everything from its first state on, and nothing after its end', async () => {
  const { client, heard } = await open(conversationTokenOf(doctor));
  await client.user.updateAttributes({ user_id: doctor.id, name: 'Bình', avatar: null });
  deliver(accountOf(doctors.huy), { ...message, sid: 'IM2' }, '');
  deliver(doctor, message, '');
  await until(() => heard.includes('IM1'));
  await client.shutdown();
  deliver(doctor, { ...message, sid: 'IM3' }, '');
  await until(() => heard.includes('disconnected'));
  assert.equal(client.user.identity, String(doctor.id));
  assert.deepEqual(heard, ['connecting', 'connected', 'IM1', 'disconnecting', 'disconnected']);
});

test('an expired token is renewed in place, or before the connection opens', async () => {
  const { client, heard } = await open(conversationTokenOf(doctor, 2));
  await until(() => heard.includes('expired'));
  await client.updateToken(conversationTokenOf(doctor));
  deliver(doctor, message, '');
  await until(() => heard.includes('IM1'));
  assert.deepEqual(heard, ['connecting', 'connected', 'expired', 'IM1']);

  const late = await open(conversationTokenOf(doctor, -1));
  await until(() => late.heard.includes('expired'));
  await late.client.updateToken(conversationTokenOf(doctor));
  await until(() => late.heard.includes('connected'));
  assert.deepEqual(late.heard, ['connecting', 'expired', 'connected']);

  const stranger = await open(`${conversationTokenOf(doctor)}x`);
  await until(() => stranger.heard.length === 2);
  assert.deepEqual(stranger.heard, ['connecting', 'denied']);
});
