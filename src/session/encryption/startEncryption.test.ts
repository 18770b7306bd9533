/*
 * Drives `startEncryption` with a scripted client, while the store, the token handling and the
 * steps that secure the private key are the real ones. The scripted steps note their order and can
 * be made to fail, which shows the path taken for each state of phone and service. The other tests
 * move the clock or change the session during a start, to check how long a token serves and what
 * becomes of a start whose doctor has gone.
 */
import { loadEThree } from '../../platform/encryption/loadEThree';
import { setAuthStack, setEthreeTokenAction } from '../../store/actions';
import type { Session } from '../../store/records';
import { store } from '../../store/store';
import { settings } from '../../utils/settings';
import { startEncryption } from './startEncryption';

jest.mock('../../platform/encryption/loadEThree');

/**
 * The user id has to match the client's identity "1001", else each start is refused as being for
 * somebody else.
 */
const anh = { jwtToken: 'anh', userID: 1001 } as Session;

const steps = [
  'hasLocalPrivateKey',
  'register',
  'backupPrivateKey',
  'restorePrivateKey',
  'rotatePrivateKey',
  'cleanup',
] as const;
const client = {
  identity: '1001',
  hasBackup: true,
  ...(Object.fromEntries(steps.map((step) => [step, jest.fn()])) as Record<
    (typeof steps)[number],
    jest.Mock
  >),
};
const initialize = jest.fn();
const fetchToken = jest.fn();

/**
 * The table below expects other steps after errors with these names than after a plain one such as
 * `offline`.
 */
const refused = (name: string) => Object.assign(new Error(name), { name });

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  // The client is shared by all tests, so outcomes and recorded calls of the one before have to
  // go.
  for (const step of steps) client[step].mockReset().mockResolvedValue(undefined);
  client.hasBackup = true;
  fetchToken.mockReset().mockResolvedValue({ data: { token: 'fresh' } });
  // Asks for a token once, as each start needs one. The counts of `fetchToken` further down rest
  // on this.
  initialize.mockReset().mockImplementation(async (getToken) => {
    await getToken();
    return client;
  });
  jest.mocked(loadEThree).mockResolvedValue({ EThree: { initialize } } as never);
  globalThis.$rf = { getRequest: () => ({ getVirgilSecurityToken: fetchToken }) } as never;
  Object.assign(settings, { BACKUP_PRIVATE_KEY: 'password' });
  store.dispatch(setAuthStack(anh));
  // A token left in the store would be served again, and `fetchToken` not be called.
  store.dispatch(setEthreeTokenAction(null));
});

const exists = refused('IdentityAlreadyExistsError');
const noBackup = refused('PrivateKeyNoBackupError');
const offline = new Error('Network Error');

// Each row gives the outcomes of the steps, the steps expected after `hasLocalPrivateKey`, and the
// error if the start fails. Without a backup the restore is tried twice before the key is
// replaced, since a replacement can't be undone by a later restore.
test.each<[string, { [Step in (typeof steps)[number]]?: unknown }, string[], Error?]>([
  ['a phone that has its key', { hasLocalPrivateKey: true }, []],
  ['a new doctor', {}, ['register', 'backupPrivateKey']],
  ['a lost network', { register: offline }, ['register'], offline],
  ['a second phone', { register: exists }, ['register', 'restorePrivateKey']],
  [
    'a second phone whose key can not be had now',
    { register: exists, restorePrivateKey: offline },
    ['register', 'restorePrivateKey'],
    offline,
  ],
  [
    'a second phone without a backup',
    { register: exists, restorePrivateKey: noBackup },
    ['register', 'restorePrivateKey', 'restorePrivateKey', 'rotatePrivateKey', 'backupPrivateKey'],
  ],
  [
    'a replacement that fails',
    { register: exists, restorePrivateKey: noBackup, rotatePrivateKey: offline },
    ['register', 'restorePrivateKey', 'restorePrivateKey', 'rotatePrivateKey'],
    offline,
  ],
])('%s', async (_, outcomes, expected, reason = undefined) => {
  jest.useFakeTimers();
  const taken: string[] = [];
  for (const step of steps)
    client[step].mockImplementation(async () => {
      taken.push(step);
      if (outcomes[step] instanceof Error) throw outcomes[step];
      // A new key has no backup yet: `register` sets this to false, and `backupPrivateKey` makes
      // it true again. A step that throws leaves it as it was.
      client.hasBackup = !['register', 'rotatePrivateKey'].includes(step);
      return outcomes[step];
    });
  // Both starts are for one session and must share a run, so each step is noted once. Settling
  // them here also handles a rejection before the clock moves.
  const started = Promise.allSettled([startEncryption(), startEncryption()]);
  await jest.advanceTimersByTimeAsync(3000);
  const [first, second] = await started;
  expect(first).toEqual(
    reason ? { status: 'rejected', reason } : { status: 'fulfilled', value: client },
  );
  expect(second).toEqual(first);
  expect(taken).toEqual(['hasLocalPrivateKey', ...expected]);
});

test('a backup that had failed is made at the next start', async () => {
  client.hasLocalPrivateKey.mockResolvedValue(true);
  client.hasBackup = false;
  client.backupPrivateKey.mockRejectedValueOnce(offline);
  // One after the other, as simultaneous starts would share a run. The first succeeds although its
  // backup fails, and the second tries the backup again.
  for (const _ of [1, 2]) expect(await startEncryption()).toBe(client);
  expect(client.backupPrivateKey.mock.calls).toEqual([['password'], ['password']]);
});

test('a token serves until it expires, and never the next doctor', async () => {
  const now = jest.spyOn(Date, 'now');
  now.mockReturnValue(1_000_000);
  client.hasLocalPrivateKey.mockResolvedValue(true);
  await startEncryption();
  // The token fetched at 1,000,000 runs out at 4,000,000: one millisecond earlier it still serves,
  // and at that very moment it no longer does.
  now.mockReturnValue(3_999_999);
  await startEncryption();
  expect(fetchToken).toHaveBeenCalledTimes(1);
  now.mockReturnValue(4_000_000);
  await startEncryption();
  expect(fetchToken).toHaveBeenCalledTimes(2);
  now.mockRestore();

  // The session is now that of 1003 while the client still has the identity 1001.
  store.dispatch(setAuthStack({ ...anh, jwtToken: 'ha', userID: 1003 }));
  await expect(startEncryption()).rejects.toThrow('somebody else');
  expect(store.getState().authStackReducer.ethreeToken).toBeNull();
});

test('a start that outlives its session takes its keys away', async () => {
  // The doctor signs out while the token is being fetched, so "late" arrives for a session that is
  // over and must not be stored.
  fetchToken.mockImplementation(async () => {
    store.dispatch(setAuthStack(null));
    return { data: { token: 'late' } };
  });
  await expect(startEncryption()).rejects.toThrow('signed out');
  expect(client.cleanup).toHaveBeenCalled();
  // A client that is left over may ask again later, and has to be refused then, too.
  await expect(initialize.mock.lastCall?.[0]()).rejects.toThrow('signed out');
  expect(store.getState().authStackReducer.ethreeToken).toBeNull();
});
