import assert from 'node:assert/strict';
import { test } from 'node:test';
import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import '../appModules.ts';
import { signToken } from '../jwt.ts';
import { type Call, createRouter, Reply } from '../router.ts';
import { keyServiceOf, setChannelLookup } from './keyService.ts';
import { memoryStorage } from './memoryStorage.ts';
import { encryptionRequests } from './requests.ts';

const { DecryptedTexts } = await import('../../src/platform/encryption/DecryptedTexts.ts');
const { EThree } = await import('../../src/platform/encryption/EThree.ts');
const { holdPrivateKey } = await import('../../src/platform/encryption/holdPrivateKey.ts');
const { encryptionHost } = await import('../../src/platform/encryption/startedClient.ts');
const { isUnreachable } = await import('../../src/platform/encryption/unreachable.ts');

/** As a doctor does who sees that it hasn't worked */
const untilItWorks = async <Value>(run: () => Promise<Value | undefined>) => {
  for (let tries = 1; ; tries += 1)
    try {
      const value = await run();
      if (value !== undefined) return value;
      throw new Error('Nothing came of it');
    } catch (failure) {
      if (tries === 3) throw failure;
    }
};

type Config = InternalAxiosRequestConfig;

const refused = (config: Config, status: number, data: unknown = {}) => {
  const response = { status, statusText: '', headers: {}, config, data };
  return new AxiosError(`Status ${status}`, 'ERR_BAD_REQUEST', config, null, response);
};

const route = createRouter([encryptionRequests]);

/** The service's own answer */
const online = async (config: Config) => {
  const path = config.url?.replace('http://service/', '') ?? '';
  const found = route(config.method?.toUpperCase() ?? '', path);
  const request = { headers: { authorization: String(config.headers.Authorization) } };
  const query = new URLSearchParams(config.params);
  const body = config.data && JSON.parse(config.data);
  try {
    const data = await found?.handler({ params: found.params, query, body, request } as Call);
    return { status: 200, statusText: '', headers: {}, config, data };
  } catch (failure) {
    if (failure instanceof Reply) throw refused(config, failure.status, failure.body);
    throw failure;
  }
};

/** How the service fails at a request */
const failures = {
  'is down': async (config: Config) => {
    throw refused(config, 503);
  },
  'does it, but its reply is lost': async (config: Config) => {
    await online(config);
    throw new AxiosError('Network Error', 'ERR_NETWORK', config);
  },
};

/** A doctor's first day with the chat: she signs in, writes first in a new channel and is answered. */
const firstDay = async (name: string) => {
  const [anh, binh] = [`${name} anh`, `${name} binh`];
  const cid = `messaging:${name}`;
  const members = { [anh]: { role: 'owner' }, [binh]: {} };
  const channel = { cid, state: { members } };
  const colleague = await EThree.open(binh, keyServiceOf(binh), memoryStorage());
  await colleague.register();

  const storage = memoryStorage();
  const getToken = async () => signToken({ identity: anh }, 3600);
  const open = () => EThree.initialize(getToken, { storage, address: 'http://service/' });
  const client = await open();
  encryptionHost.client = () => client;
  await untilItWorks(async () => {
    await holdPrivateKey(client, 'a password of the app');
    return client;
  });
  const texts = new DecryptedTexts(client);
  const group = await untilItWorks(() => texts.groupOf(channel));
  const urgent = await group.encrypt('Gấp: giường 4');

  const herCard = await colleague.findUsers(anh);
  const sameGroup = await colleague.loadGroup(`group_${cid}`, herCard);
  assert.equal(await sameGroup.decrypt(urgent, herCard), 'Gấp: giường 4');
  // Somebody has come, so the answer has another key.
  const newcomer = await EThree.open(`${name} chi`, keyServiceOf(`${name} chi`), memoryStorage());
  await newcomer.register();
  await sameGroup.add({ chi: await colleague.findUsers(newcomer.identity) });
  const answer = { id: 'answer', text: await sameGroup.encrypt('Đến ngay'), user: { id: binh } };
  const read = await untilItWorks(async () => {
    const result = await texts.decrypt(answer, channel);
    if ('text' in result) return result.text;
    assert.ok(isUnreachable(result.failure), 'the doctor learns that it is the connection');
    return undefined;
  });
  assert.equal(read, 'Đến ngay');

  const restarted = await open();
  assert.equal(await restarted.hasLocalPrivateKey(), true);
  assert.ok(await restarted.getGroup(`group_${cid}`));
};

const cases = Object.entries(failures).flatMap(([failure, fail]) =>
  [1, 2].map((times) => ({ failure, fail, times })),
);

for (const { failure, fail, times } of cases)
  test(`whenever the service ${failure}, ${times} times, the chat works at the next try`, async (t) => {
    t.mock.method(console, 'log', () => {});
    for (let failing = 1; ; failing += 1) {
      const name = `${failure.length}-${times}-${failing}`;
      const members = ['anh', 'binh', 'chi'].map((one) => `${name} ${one}`);
      setChannelLookup(() => ({ members, hasMessages: false }));
      let requests = 0;
      axios.defaults.adapter = async (config) => {
        requests += 1;
        const isFailing = requests >= failing && requests < failing + times;
        return isFailing ? fail(config) : online(config);
      };
      await firstDay(name).catch((cause) => {
        throw new Error(`Request ${failing}: ${cause.message}`, { cause });
      });
      if (requests < failing) break;
      assert.ok(requests > 5);
    }
  });
