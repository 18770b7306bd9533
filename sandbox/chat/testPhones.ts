/*
 * Gives a test file its own sandbox server and the means to act in it as several doctors.
 * `connect` signs a user in, fetches his chat token and returns a client that listens; `openKeys`
 * does the like for his encryption keys. `control` and `colleague` steer the sandbox itself, for
 * what no client of the test does. Clients are collected as they are made and disconnected when
 * the tests are over.
 */
import { after } from 'node:test';
import type { ChatClient as Client } from '../../src/platform/chat/ChatClient.ts';
import type { ChatEvent } from '../../src/platform/chat/records.ts';
import { accountByEmail } from '../doctors/accounts.ts';
import { memoryStorage } from '../encryption/memoryStorage.ts';
import { PATIENCE, testServer } from '../testServer.ts';

const { ChatClient } = await import('../../src/platform/chat/ChatClient.ts');
const { EThree } = await import('../../src/platform/encryption/EThree.ts');

/**
 * An unknown user gives the text 'undefined' and no error, so a misspelt name shows only in a
 * later comparison.
 */
export const idOf = (user: string) => String(accountByEmail(`${user}@zeva.test`)?.id);

/** A sandbox of its own and doctors who chat in it, each with the app's client and keys. */
export const testPhones = () => {
  const server = testServer();
  const { send, signIn, address } = server;
  const clients: Client[] = [];
  // The list is read when the hook runs, so clients made during the tests are included.
  after(() => Promise.all(clients.map((client) => client.disconnect())));

  const newClient = (root = address, fetchToken?: () => Promise<string>) => {
    const client = new ChatClient(root, fetchToken);
    client.rest.timeout = PATIENCE;
    clients.push(client);
    return client;
  };

  const credentials = async (user: string) => {
    const { get } = await signIn(user);
    const token: string = (await get('api/go/getStream/generateToken')).body.token;
    return { user: { id: idOf(user) }, token };
  };

  /** A connected client and the types of what it hears. */
  const connect = async (user: string) => {
    const client = newClient();
    const heard: ChatEvent[] = [];
    // Listens before connecting, or the events of the connection itself would be missed.
    client.on((event) => heard.push(event));
    const login = await credentials(user);
    await client.connect(login.user, login.token);
    // A function, so that each call inside `until` sees what has been heard by then.
    const types = () => heard.map(({ type }) => type);
    return { client, heard, types };
  };

  const startKeys = async (user: string) => {
    const { get } = await signIn(user);
    // Asks for a new token at each call, with the session of the sign-in above.
    const getToken = async () => (await get('api/go/virgilSecurity/generateToken')).body.token;
    const keys = await EThree.initialize(getToken, {
      storage: memoryStorage(),
      address: `${address()}/`,
    });
    await keys.register();
    return keys;
  };
  // Holds the promises and not the finished keys: a second call for the same user, even while the
  // first is still under way, gets the same keys and doesn't register him twice.
  const phones = new Map<string, ReturnType<typeof startKeys>>();
  const openKeys = (user: string) => {
    const keys = phones.get(user) ?? startKeys(user);
    phones.set(user, keys);
    return keys;
  };

  // `name` is the last part of a path under `sandbox/`, as in `chat-drop`.
  const control = (name: string, body: object) => send('POST', `sandbox/${name}`, body);

  /** `does` is one of the control's acts; the channel is a name or the other doctor's email. */
  const colleague = (user: string, wanted: string, does: string, text?: string) =>
    control('chat-colleague', { email: `${user}@zeva.test`, in: wanted, does, text });

  return { ...server, newClient, credentials, connect, openKeys, control, colleague };
};

/** The chat tab's question */
export const listChannels = (client: Client) =>
  client.queryChannels(
    { type: 'messaging', members: { $in: [client.userID ?? ''] } },
    { last_updated: -1 },
    { limit: 20, watch: true, state: true, presence: true },
  );
