/*
 * Gives the signed-in doctor his encryption client, either by a full start, which checks the
 * token's identity and secures the private key, or by opening just the keys on the phone. Both tie
 * their token requests to the session they began with, and look again after waiting whether it
 * still lasts. Full starts are shared within a session and queued between sessions.
 */
import { backEnd } from '../../api/backEnd';
import type { EThree } from '../../platform/encryption/EThree';
import { holdPrivateKey } from '../../platform/encryption/holdPrivateKey';
import { loadEThree } from '../../platform/encryption/loadEThree';
import { identityOf, remoteKeyService } from '../../platform/encryption/remoteKeyService';
import { storedClient } from '../../platform/encryption/startedClient';
import { keyStorage } from '../../platform/secrets/keyStorage';
import { setEthreeTokenAction } from '../../store/actions';
import type { Session } from '../../store/records';
import { store } from '../../store/store';
import { settings } from '../../utils/settings';
import { currentSession, isDevelopment } from '../currentSession';

/**
 * Goes by the bearer token, so a new sign-in of the same doctor ends the old session, too.
 */
const isOver = ({ jwtToken }: Session) => currentSession()?.jwtToken !== jwtToken;

const signedOut = () => new Error('The doctor has signed out');

const fetchEthreeToken = async (session: Session, refused?: string) => {
  // A client that is left over must not act for the next doctor.
  if (isOver(session)) throw signedOut();
  const { ethreeToken, exp } = store.getState().authStackReducer;
  // A token that the service has just refused is not served again, even if it hasn't expired.
  if (ethreeToken && ethreeToken !== refused && exp && exp > Date.now()) return ethreeToken;
  console.log('Call virgilSecurity generateToken');
  const { token } = await backEnd().getVirgilSecurityToken(isDevelopment(), {});
  // The doctor may have signed out during the request, and the next one must not find this token.
  if (!isOver(session)) store.dispatch(setEthreeTokenAction(token));
  return token ?? '';
};

const keyServer = () =>
  (isDevelopment() ? settings.development : settings.production).conversationURL;

/** A client with the keys that the phone holds, also without a network; none if it holds none. */
export const openStoredKeys = async (session: Session) => {
  const { EThree } = await loadEThree();
  const service = remoteKeyService(keyServer(), (refused) => fetchEthreeToken(session, refused));
  // The identity comes from the session and not from a token, so nothing has to be fetched first.
  const client = await EThree.open(String(session.userID), service, keyStorage);
  return client.keys.privateKey && !isOver(session) ? client : undefined;
};

const start = async (session: Session) => {
  const { BACKUP_PRIVATE_KEY } = settings;
  if (!BACKUP_PRIVATE_KEY) throw new Error('EXPO_PUBLIC_BACKUP_PRIVATE_KEY is not set');
  const { EThree } = await loadEThree();
  const getToken = (refused?: string) => fetchEthreeToken(session, refused);
  const held = storedClient();
  const client =
    held ?? (await EThree.initialize(getToken, { storage: keyStorage, address: keyServer() }));
  // A client that is reused hasn't asked for a token here, so one is fetched to see whom it is
  // for.
  const identity = held ? identityOf(await getToken()) : client.identity;
  if (identity !== String(session.userID)) {
    // Otherwise the next attempt would be served the same wrong token until it expires.
    store.dispatch(setEthreeTokenAction(null));
    throw new Error('The encryption token is for somebody else');
  }
  // Also after a failure, since keys may have been written by then. The clean-up is awaited before
  // the outcome is passed on.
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

  // The start of an earlier session has to end first, whatever its outcome: both use the same key
  // storage, and its clean-up must not meet the new keys.
  const before = running?.client.catch(() => {});
  const client = Promise.resolve(before).then(() => start(session));
  const mine = { jwtToken: session.jwtToken, client };
  running = mine;
  const end = () => {
    // A later session may have put its own start here, which must stay.
    if (running === mine) running = undefined;
  };
  // Handles a failure on this branch only; the caller still gets it from `client`.
  client.then(end, end);
  return client;
};
