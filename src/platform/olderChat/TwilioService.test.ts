/*
 * Drives TwilioService against a fake client, whose emitter lets a test play the chat service by
 * emitting its events. Time is faked too, so the unread delay and the pause between token renewals
 * pass at once. The service keeps its state in static fields, which is why a shutdown follows each
 * test.
 */
import { createEmitter } from '../../utils/createEmitter';
import { createConversationsClient } from './createConversationsClient';
import { olderChatHost } from './olderChatHost';
import { TwilioService } from './TwilioService';

jest.mock('./createConversationsClient');

const session = { jwtToken: 'session', userID: 1001, name: 'Bình', avatar: null };

const fakeClient = () => {
  const emitter = createEmitter<Record<string, unknown>>();
  return {
    emit: emitter.emit,
    on: emitter.addListener,
    user: { identity: '1001', updateAttributes: jest.fn().mockResolvedValue(true) },
    registerPush: jest.fn().mockResolvedValue(true),
    removePush: jest.fn().mockResolvedValue(true),
    shutdown: jest.fn(),
    updateToken: jest.fn(),
  };
};

const pass = (time: number) => jest.advanceTimersByTimeAsync(time);

let client: ReturnType<typeof fakeClient>;

beforeEach(() => {
  jest.useFakeTimers();
  client = fakeClient();
  jest
    .mocked(createConversationsClient)
    .mockReset()
    .mockResolvedValue(client as never);
  olderChatHost.fetchToken = async () => 'access';
  olderChatHost.onStatus = jest.fn();
  olderChatHost.onMessage = jest.fn();
});

// The returned promise makes Jest wait for the shutdown, which drops the client, so renewals and
// unread timers left over from one test do nothing in the next.
afterEach(() => TwilioService.clientShutdown());

const start = () => TwilioService.getInstance().initializeChatClient(session);

test('every message of somebody else adds one to the unread, a moment later', async () => {
  await start();
  client.emit('connectionStateChanged', 'connected');
  // The user is 1001, so "1001" and "BS1001" count as his own, which leaves two messages to
  // report.
  for (const author of ['1002', '1001', 'BS1001', 'BS1002'])
    client.emit('messageAdded', { author });
  await pass(1499);
  expect(olderChatHost.onMessage).not.toHaveBeenCalled();
  expect(olderChatHost.onStatus).toHaveBeenLastCalledWith('TWILIOCHAT_CONNECTION_CONNECTED');
  await pass(10);
  expect(olderChatHost.onMessage).toHaveBeenCalledTimes(2);
});

test('an expired token is renewed, also when it cannot be had at once', async () => {
  await start();
  // The first try at 0 ms gets null, the second at 30,000 fails and the third at 60,000 gets
  // "new". Hence nothing is updated at 59,000, and one update is there at 119,000.
  const fetchToken = jest.fn().mockResolvedValueOnce(null).mockRejectedValueOnce(new Error('503'));
  olderChatHost.fetchToken = fetchToken.mockResolvedValue('new');
  client.emit('tokenExpired', undefined);
  await pass(59_000);
  expect(client.updateToken).not.toHaveBeenCalled();
  await pass(60_000);
  expect(client.updateToken.mock.calls).toEqual([['new']]);
  expect(fetchToken).toHaveBeenCalledTimes(3);
});

test('a sign-out ends everything, whatever the service answers', async () => {
  TwilioService.fcmToken = 'phone';
  await start();
  client.removePush.mockRejectedValue(new Error('No answer'));
  await TwilioService.clientShutdown();
  expect(client.shutdown).toHaveBeenCalled();
  expect(TwilioService.chatClient).toBeNull();
});

test('two calls share one start, and a sign-out in between stops it', async () => {
  // The second call finds the session already starting and waits for the same promise. The
  // sign-out clears that mark, so the client made afterwards is shut down instead of kept.
  const starts = [start(), start()];
  await TwilioService.clientShutdown();
  await Promise.all(starts);
  expect(createConversationsClient).toHaveBeenCalledTimes(1);
  expect(client.shutdown).toHaveBeenCalled();
  expect(TwilioService.chatClient).toBeNull();
});
