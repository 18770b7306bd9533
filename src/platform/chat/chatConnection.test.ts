/*
 * Plays the chat's sign-in with a fake client, while chatLogin runs as it is. The connection keeps
 * its state in its module, so each test begins with a sign-out and fresh answers. The tests then
 * steer when and how connect, the storage and loadStore answer, and look at the state and the
 * remembered login that result.
 */
import { pass } from '../../testing/pass';
import { secretStorage } from '../secrets/secretStorage';
import { chatConnection } from './chatConnection';
import { chatHost } from './chatHost';
import { isUsable, rememberedLogin, rememberLogin } from './chatLogin';
import { getChatClient } from './getChatClient';
import type { ChatDoctor, ChatLoginConfig } from './records';

const connect = jest.fn();
const rest = { token: '' };
const client = {
  rest,
  connect,
  registerDevice: jest.fn(),
  disconnect: jest.fn(),
  configure: jest.fn(),
  signIn: jest.fn(),
};
jest.mock('./getChatClient');
jest.mock('../push/pushClient', () => ({ pushClient: { getToken: async () => 'phone' } }));

const session = { userID: 1001, name: 'Bình', avatar: null } satisfies ChatDoctor;

/**
 * The end is in seconds. Without one, JSON.stringify drops the key and the claims are an empty
 * object.
 */
const tokenUntil = (exp?: number) => `head.${btoa(JSON.stringify({ exp }))}.signature`;

const login = (change: Partial<ChatLoginConfig> = {}): ChatLoginConfig => ({
  apiKey: '',
  userId: '1001',
  userName: 'Bình',
  userToken: tokenUntil(4_000_000_000),
  ...change,
});

beforeEach(async () => {
  // Comes first: it raises lastSignIn, so that steps left over from the test before stop, and it
  // forgets the remembered login.
  await chatConnection.logout();
  connect.mockReset().mockImplementation(async (_, token) => {
    rest.token = token;
    return { me: { id: '1001', total_unread_count: 3 } };
  });
  jest.mocked(getChatClient).mockResolvedValue(client as never);
  chatHost.fetchToken = async () => 'fresh';
});

// The moment is 2,000,000 ms. An exp of 2000 s times 1000 is just that, and now >= end means
// expired; 2000.001 s lies about 1 ms after it.
test.each([
  ['a good token', {}, true],
  ["another user's token", { userId: '1002' }, false],
  ['a token that ends this very moment', { userToken: tokenUntil(2000) }, false],
  ['a token that lasts another millisecond', { userToken: tokenUntil(2000.001) }, true],
  ['a token without an end', { userToken: tokenUntil() }, false],
  ['a token that says nothing', { userToken: 'nonsense' }, false],
])('reuses %s: %p', (_, change, isGood) => {
  expect(isUsable(login(change), session, 2_000_000)).toBe(isGood);
});

const tokensTried = () => connect.mock.calls.map(([, token]) => token);

test('a remembered login is used again, with the token that the client has got since', async () => {
  const remembered = login();
  await rememberLogin(remembered);
  await chatConnection.switchUser(session);
  expect(tokensTried()).toEqual([remembered.userToken]);
  expect(chatConnection.getState()).toMatchObject({ chatClient: client, unreadCount: 3 });

  // The token changes while connecting: switchUser passes the remembered one, but logIn has to
  // store what client.rest holds afterwards.
  connect.mockImplementationOnce(async () => {
    rest.token = 'fresh';
    return { me: { id: '1001' } };
  });
  await chatConnection.switchUser(session);
  expect((await rememberedLogin())?.userToken).toBe('fresh');
});

test('a phone without room to remember the login connects all the same', async () => {
  jest.spyOn(secretStorage, 'setItem').mockRejectedValueOnce(new Error('The quota is exceeded'));
  jest.spyOn(console, 'warn').mockImplementation();
  expect(await chatConnection.switchUser(session)).toBe(true);
  expect(chatConnection.getState().chatClient).toBe(client);
});

test('a sign-out during the sign-in has the last word', async () => {
  let answer = (_: object) => {};
  connect.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  jest.spyOn(console, 'warn').mockImplementation();
  const signIn = chatConnection.switchUser(session);
  // Waits until the sign-in hangs in connect. A sign-out before that would stop it at an earlier
  // step, and the late answer would go untested.
  while (connect.mock.calls.length === 0) await new Promise((resolve) => setTimeout(resolve));
  const signOut = chatConnection.logout();
  // logout has raised lastSignIn before its first await, so ifCurrent throws once this answer
  // comes, and logIn reaches neither the storage nor the state.
  answer({ me: { id: '1001' } });
  await Promise.all([signIn, signOut]);
  expect(chatConnection.getState().chatClient).toBeNull();
  expect(await rememberedLogin()).toBeNull();
});

test('whoever was signed in here before has his client without a network, and nobody else', async () => {
  connect.mockRejectedValue(new Error('Network Error'));
  // This token ended in 1970. recognise compares the user's id and leaves the end unchecked, since
  // reading stored chats needs no connection.
  await rememberLogin(login({ userToken: tokenUntil(1) }));
  await chatConnection.openStored({ ...session, userID: 1002 });
  expect(chatConnection.getState().chatClient).toBeNull();
  await chatConnection.openStored(session);
  expect(chatConnection.getState().chatClient).toBe(client);
  expect(client.signIn).toHaveBeenCalledWith(
    expect.objectContaining({ id: '1001' }),
    tokenUntil(1),
  );

  jest.spyOn(console, 'warn').mockImplementation();
  // The expired token makes logInSession fetch a new one, and connect fails with it. The client
  // that recognise has shown stays.
  await chatConnection.switchUser(session);
  expect(chatConnection.getState()).toMatchObject({ chatClient: client, isConnecting: false });
});

test('the screens have no client before the store that keeps what they write', async () => {
  let load = () => {};
  const isLoaded = new Promise<void>((resolve) => {
    load = resolve;
  });
  jest.spyOn(chatHost, 'loadStore').mockReturnValueOnce(isLoaded);
  await rememberLogin(login());
  const isOpen = chatConnection.openStored(session);
  await pass();
  // openClient waits for the client and the store together, so the client alone isn't shown yet.
  expect(chatConnection.getState().chatClient).toBeNull();
  load();
  await isOpen;
  expect(chatConnection.getState().chatClient).toBe(client);
});
