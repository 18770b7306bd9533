import type { EThree } from '../../platform/encryption/EThree';
import { PhoneKeys } from '../../platform/encryption/PhoneKeys';
import { encryptionHost } from '../../platform/encryption/startedClient';
import { keyStorage } from '../../platform/secrets/keyStorage';
import {
  setEthreeAction,
  setEthreeCurrentGroupAction,
  setEthreeTokenAction,
} from '../../store/actions';
import type { Session } from '../../store/records';
import { store } from '../../store/store';
import { whenIdle } from '../../utils/whenIdle';
import { openStoredKeys, startEncryption } from '../encryption/startEncryption';
import type { Service } from '../Service';

const startedClient = () => store.getState().EThreeReducer.ethree;

/** Whose key the service has confirmed since the app started */
let confirmed: EThree | undefined;
let opening: Promise<void> | undefined;

const openStored = async (session: Session) => {
  const client = await openStoredKeys(session).catch(() => undefined);
  store.dispatch(setEthreeAction(client ?? null));
};

/** Old chats can be read before there is a network. */
export const storedKeys: Service = {
  name: 'stored keys',
  isLocal: true,
  start(session) {
    if (startedClient()) return;
    store.dispatch(setEthreeAction());
    opening = new Promise((resolve) => {
      whenIdle(() => resolve(openStored(session)));
    });
  },
};

/** Has the chats readable by the time they open. */
export const encryption: Service = {
  name: 'encryption',
  setUp() {
    encryptionHost.client = startedClient;
  },
  async start() {
    if (confirmed?.hasBackup && confirmed === startedClient()) return;
    if (!startedClient()) store.dispatch(setEthreeAction());
    await opening;
    console.log('try to init VirgilSecurity');
    try {
      confirmed = await startEncryption();
      console.log('Try get me');
      store.dispatch(setEthreeAction(confirmed));
      // The sign-out takes the key off the phone, and old texts with it.
      if (!confirmed.hasBackup) throw new Error('The key has no backup yet');
    } catch (failure) {
      // Without a key the chats say so, and offer another try.
      if (!startedClient()?.keys.privateKey) store.dispatch(setEthreeAction(null));
      throw failure;
    }
  },
  async forget(session) {
    const client = startedClient();
    store.dispatch(setEthreeAction(null));
    store.dispatch(setEthreeTokenAction(null));
    store.dispatch(setEthreeCurrentGroupAction({}));
    // The phone also holds keys when the encryption has not started since the app did. One that is
    // still starting finds nobody signed in, and takes its keys away itself.
    const keys =
      client?.keys ?? (session && (await PhoneKeys.open(keyStorage, String(session.userID))));
    await keys?.clear();
  },
};
