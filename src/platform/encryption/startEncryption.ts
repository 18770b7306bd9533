/*
 * Starts the encryption client for the signed-in doctor and sees to its private key before handing
 * it out. Callers share a start while it is under way, and a start for another session waits for
 * the one before. As the doctor may sign out during any wait, the session is compared with the
 * store again before tokens are fetched or stored and before the client is returned.
 */
import { request } from '../../api/request';
import { setEthreeTokenAction } from '../../store/actions';
import type { Session } from '../../store/records';
import { getBaseUrl } from '../../store/session';
import { store } from '../../store/store';
import { settings } from '../../utils/settings';
import { secretStorage } from '../secrets/secretStorage';
import type { EThree } from './EThree';
import { loadEThree } from './loadEThree';

const BACKUP_TIME = 3000;

const isDevelopment = () => getBaseUrl().includes('dev');

const currentSession = () => store.getState().authStackReducer.auth_stack;
const isOver = ({ jwtToken }: Session) => currentSession()?.jwtToken !== jwtToken;

const signedOut = () => new Error('The doctor has signed out');

const fetchEthreeToken = async (session: Session) => {
  // A client that is left over must not act for the next doctor.
  if (isOver(session)) throw signedOut();
  const { ethreeToken, exp } = store.getState().authStackReducer;
  // A stored token serves until its end; one that ends at this very moment is fetched anew.
  if (ethreeToken && exp && exp > Date.now()) return ethreeToken;
  console.log('Call virgilSecurity generateToken');
  const { data } = await request().getVirgilSecurityToken(isDevelopment(), {});
  // The answer may arrive after a sign-out, and must not then become the token of the next
  // session.
  if (!isOver(session)) store.dispatch(setEthreeTokenAction(data.token));
  return data.token ?? '';
};

const isNamed = (failure: unknown, name: string) => (failure as Error).name === name;

/** A phone that has just registered the same doctor may still be saving the backup. */
const restore = async (client: EThree, password: string) => {
  try {
    await client.restorePrivateKey(password);
  } catch (failure) {
    if (!isNamed(failure, 'PrivateKeyNoBackupError')) throw failure;
    await new Promise((resolve) => setTimeout(resolve, BACKUP_TIME));
    await client.restorePrivateKey(password);
  }
};

const registerOrRestore = async (client: EThree, password: string) => {
  try {
    await client.register();
    // If this fails after a successful registration, holdPrivateKey logs it and the client is
    // still used; the next start finds the key without a backup and saves it.
    await client.backupPrivateKey(password);
  } catch (failure) {
    if (!isNamed(failure, 'IdentityAlreadyExistsError')) throw failure;
    await restore(client, password);
  }
};

/** A client without its key still serves: the next start of the app may bring it. */
const holdPrivateKey = async (client: EThree, password: string) => {
  const hasKey = await client.hasLocalPrivateKey();
  try {
    if (!hasKey) await registerOrRestore(client, password);
    else if (!client.hasBackup) await client.backupPrivateKey(password);
  } catch (failure) {
    // Other failures, such as a lost connection, must not lead to a new key: the backup may still
    // exist. Just the error of a backup missing at both tries goes on to the rotation.
    if (!isNamed(failure, 'PrivateKeyNoBackupError')) {
      console.log(`The private key is missing or has no backup: ${failure}`);
      return;
    }
    // A failure from here on isn't caught, so the whole start rejects.
    await client.rotatePrivateKey();
    await client.backupPrivateKey(password);
  }
};

const start = async (session: Session) => {
  const { BACKUP_PRIVATE_KEY } = settings;
  if (!BACKUP_PRIVATE_KEY) throw new Error('EXPO_PUBLIC_BACKUP_PRIVATE_KEY is not set');
  const { EThree } = await loadEThree();
  const { conversationURL } = isDevelopment() ? settings.development : settings.production;
  const client = await EThree.initialize(() => fetchEthreeToken(session), {
    storage: secretStorage,
    address: conversationURL,
  });
  if (client.identity !== String(session.userID)) {
    // Forgets the token, or the next start would take it from the store again and fail the same
    // way.
    store.dispatch(setEthreeTokenAction(null));
    throw new Error('The encryption token is for somebody else');
  }
  // Runs after success and failure alike, so a key fetched for a doctor who has left meanwhile
  // doesn't stay behind.
  await holdPrivateKey(client, BACKUP_PRIVATE_KEY).finally(
    () => isOver(session) && client.cleanup(),
  );
  if (isOver(session)) throw signedOut();
  return client;
};

let running: { jwtToken: string; client: Promise<EThree> } | undefined;

/**
 * The encryption client of the signed-in doctor. Who asks meanwhile gets the same one: a second
 * registration beside the first would replace a fresh key.
 */
export const startEncryption = (): Promise<EThree> => {
  const session = currentSession();
  if (!session) return Promise.reject(new Error('Nobody is signed in'));
  if (running?.jwtToken === session.jwtToken) return running.client;

  // The outcome of the earlier start doesn't matter here, just its end: its cleanup must be over
  // before the next client stores a key.
  const before = running?.client.catch(() => {});
  const client = Promise.resolve(before).then(() => start(session));
  const mine = { jwtToken: session.jwtToken, client };
  // Set before anything is awaited, so a second call right after this one already finds it.
  running = mine;
  const end = () => {
    // When a start for a newer session has taken the place, the end of the older one must leave it
    // alone.
    if (running === mine) running = undefined;
  };
  // Success clears the entry too, so a later call starts afresh. Handling both outcomes here keeps
  // this side branch from rejecting unhandled; the caller still sees the failure through the
  // returned promise.
  client.then(end, end);
  return client;
};
