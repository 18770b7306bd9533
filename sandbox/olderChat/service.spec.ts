/*
 * Tests the older chat from both ends: real clients connect over sockets to one server shared by
 * the tests, while deliver, write and the session functions act on the server side directly. Most
 * checks compare a list of what a client has heard, in order, so an event too many fails as surely
 * as a missing one. Since sockets answer later, a test waits for a sign in that list before it
 * goes on. The cases cover the life of a connection, tokens and sessions, paging and rights, and
 * pushes to a phone that is away.
 */
import assert from 'node:assert/strict';
import { after, mock, test } from 'node:test';
import { io as connect } from 'socket.io-client';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { pushService, registerDevice } from '../push/service.ts';
import { endSession, startSession } from '../sessions.ts';
import { startService, until } from '../testServer.ts';
import { addGroup, addMessage, directConversation, unreadOf } from './conversations.ts';
import { conversationTokenOf, deliver, olderChatService, write } from './service.ts';

const { createConversationsClient } = await import(
  '../../src/platform/olderChat/createConversationsClient.ts'
);

const { address, io } = await startService(olderChatService);
const doctor = accountOf(doctors.anh);
/**
 * Handed to deliver as it is and stored in no conversation; the tests change its sid to tell
 * deliveries apart.
 */
const message = {
  sid: 'IM1',
  conversationSid: 'CH1',
  author: '1002',
  body: 'Chào anh!',
  index: 0,
  createdAt: new Date().toISOString(),
};

/** A client and what it has told so far. */
const open = async (token: string) => {
  // The listeners go on right after this await. The tests expect 'connecting' as the first entry,
  // so another wait in between could lose it.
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
  // deliver reaches a client only once its socket has joined the room of its identity, so a call
  // that the server answers comes first. Without it the messages below could go out before anyone
  // is there.
  await client.user.updateAttributes({ user_id: doctor.id, name: 'Bình', avatar: null });
  // huy has neither a connection nor a push device, so IM2 goes nowhere. Sent to the wrong room,
  // it would show up before IM1.
  deliver(accountOf(doctors.huy), { ...message, sid: 'IM2' }, '');
  deliver(doctor, message, '');
  await until(() => heard.includes('IM1'));
  await client.shutdown();
  deliver(doctor, { ...message, sid: 'IM3' }, '');
  await until(() => heard.includes('disconnected'));
  assert.equal(client.user.identity, String(doctor.id));
  assert.deepEqual(heard, ['connecting', 'connected', 'IM1', 'disconnecting', 'disconnected']);
});

test('a line that has died without a word is opened anew', async () => {
  // The clock is replaced before the client exists, so that the timers it sets are the ones that
  // tick moves on.
  mock.timers.enable({ apis: ['setTimeout'] });
  after(() => mock.timers.reset());
  const pass = async (time: number, isSo: () => boolean) => {
    mock.timers.tick(time);
    // Sockets still need real turns of the event loop while setTimeout stands still, and
    // setImmediate is not mocked. The limit of 10,000 turns makes a missing event fail at the
    // assertion instead of hanging.
    for (let turn = 0; turn < 10_000 && !isSo(); turn += 1) await new Promise(setImmediate);
    assert.ok(isSo());
  };
  const { heard } = await open(conversationTokenOf(doctor));
  await pass(0, () => heard.includes('connected'));
  let isAsked = false;
  // Swaps the answering listener for one that just takes note, so the socket stays open but
  // silent. A new connection gets the normal listener again.
  for (const socket of io.of('/conversations').sockets.values())
    socket.removeAllListeners('ping').on('ping', () => {
      isAsked = true;
    });
  // After 20 seconds the client asks, after 10 more without an answer it gives the line up, and 5
  // seconds later it is connected again. These 35 seconds stay far below the life of the token, so
  // no expiry mixes in.
  await pass(20_000, () => isAsked);
  await pass(10_000, () => heard.includes('disconnected'));
  await pass(5000, () => heard.at(-1) === 'connected');
});

test('an expired token is renewed in place, or before the connection opens', async () => {
  // With a life of 2 the token runs out while the socket is open. The server reports that without
  // closing, so after the renewal IM1 arrives with no second 'connecting' in the list.
  const { client, heard } = await open(conversationTokenOf(doctor, 2));
  await until(() => heard.includes('expired'));
  await client.updateToken(conversationTokenOf(doctor));
  deliver(doctor, message, '');
  await until(() => heard.includes('IM1'));
  assert.deepEqual(heard, ['connecting', 'connected', 'expired', 'IM1']);

  // Already expired at the handshake, so the connection is refused until updateToken brings a
  // valid token.
  const late = await open(conversationTokenOf(doctor, -1));
  await until(() => late.heard.includes('expired'));
  await late.client.updateToken(conversationTokenOf(doctor));
  await until(() => late.heard.includes('connected'));
  assert.deepEqual(late.heard, ['connecting', 'expired', 'connected']);

  // One character more spoils the signature. This is answered with 'denied' rather than 'expired',
  // and no new token is asked for.
  const stranger = await open(`${conversationTokenOf(doctor)}x`);
  await until(() => stranger.heard.length === 2);
  assert.deepEqual(stranger.heard, ['connecting', 'denied']);
});

test('no line outlasts its session by a token from before', async () => {
  // Two sessions of the same doctor, so the identity in both tokens matches and just the ended
  // session can make the server turn the first one down.
  const [former, session] = [startSession(doctor.id), startSession(doctor.id)];
  const ofFormer = conversationTokenOf(doctor, undefined, former);
  endSession(former);
  const { client, heard } = await open(conversationTokenOf(doctor, undefined, session));
  await until(() => heard.includes('connected'));
  await client.updateToken(ofFormer);
  // A round trip on the same socket: once it is answered, the server has dealt with the token sent
  // before. Had it taken that token, the claims would name the former session and ending the
  // current one would not close the line.
  await client.getSubscribedConversations();
  endSession(session);
  await until(() => heard.includes('disconnected'));
  assert.ok(heard.includes('disconnected'));
});

test('whoever leaves after his session has ended waits for no answer', async () => {
  const session = startSession(doctor.id);
  const { client, heard } = await open(conversationTokenOf(doctor, undefined, session));
  await until(() => heard.includes('connected'));
  endSession(session);
  await until(() => heard.includes('disconnected'));
  await assert.rejects(client.removePush('fcm', 'phone'), /is closed/);
  await assert.rejects(client.removePush('fcm', 'phone'), /is closed/);
});

test('a conversation is read page by page, and only its members and authors change it', async () => {
  const { huy, ha } = doctors;
  const conversation = directConversation(doctor.id, accountOf(huy).id);
  // Odd indexes are the doctor's and even ones huy's, all with the old prefix. So 'Câu 19' is his
  // to remove and 'Câu 18' is not.
  for (let index = 0; index < 20; index += 1)
    addMessage(conversation, `BS${index % 2 ? doctor.id : accountOf(huy).id}`, `Câu ${index}`);
  const [own, other, stranger] = await Promise.all(
    [doctor, accountOf(huy), accountOf(ha)].map((account) => open(conversationTokenOf(account))),
  );
  const room = await own?.client.getConversationBySid(conversation.sid);
  assert.ok(room && other && stranger);
  // An anchor beyond every index yields the newest page, 5 to 19. Anchor 4 then leaves the five
  // messages 0 to 4, and -1 leaves none.
  const newest = (await room.getMessages(15, 999999999999999)).items;
  assert.deepEqual([newest.length, newest[0]?.index, newest.at(-1)?.body], [15, 5, 'Câu 19']);
  const textOf = ({ body }: { body: string | null }) => body;
  const older = (await room.getMessages(15, 4)).items;
  assert.deepEqual([older.length, older[0]?.body], [5, 'Câu 0']);
  assert.deepEqual((await room.getMessages(15, -1)).items, []);
  await assert.rejects(stranger.client.getConversationBySid(conversation.sid));

  const heard: string[] = [];
  const theirs = await other.client.getConversationBySid(conversation.sid);
  theirs.on('messageAdded', ({ body }) => heard.push(`+ ${body}`));
  theirs.on('messageRemoved', ({ body }) => heard.push(`- ${body}`));
  await room.setAllMessagesRead();
  // The mark stands at 19 by now and this message gets index 20, hence one unread.
  write(conversation, accountOf(huy), 'Mới');
  assert.equal(unreadOf(conversation, doctor.id), 1);
  // If the message is not found, assert.fail throws, so the test cannot pass for want of something
  // to remove.
  await assert.rejects(
    newest.find((message) => textOf(message) === 'Câu 18')?.remove() ?? assert.fail(),
  );
  await newest.at(-1)?.remove();
  await until(() => heard.length === 2);
  assert.deepEqual(heard, ['+ Mới', '- Câu 19']);
  // Index 19 is gone, yet the page still holds two messages, 18 and 20: a page counts messages,
  // not indexes.
  assert.deepEqual((await room.getMessages(2, 99)).items.map(textOf), ['Câu 18', 'Mới']);
});

test('on a locked phone, nobody writes under the name of a colleague after whom he has called a group', async () => {
  const pushes = await startService(pushService);
  registerDevice(startSession(doctor.id), 'a phone', 'its token');
  const phone = connect(`${pushes.address}/push`, { auth: { token: 'its token' } });
  const titles: string[] = [];
  phone.on('message', ({ notification }) => titles.push(notification.title));
  const { client } = await open(conversationTokenOf(doctor));
  await client.registerPush('fcm', 'its token');
  await client.shutdown();
  const writer = accountOf(doctors.duc);
  const group = addGroup('Phạm Thị Ngọc Lan', [doctor.id, writer.id]);
  // deliver prefers an open socket to a push, so the server must have dropped the doctor's room
  // before anything is written, and the phone must be there to receive.
  await until(() => phone.connected && !io.of('/conversations').adapter.rooms.has(`${doctor.id}`));
  write(group, writer, 'Tăng insulin lên 40 UI');
  write(directConversation(doctor.id, writer.id), writer, 'Chào anh!');
  await until(() => titles.length === 2);
  phone.disconnect();
  assert.deepEqual(titles, ['Trần Anh Đức (Phạm Thị Ngọc Lan)', 'Trần Anh Đức']);
});
