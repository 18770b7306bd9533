import { PhoneKeys } from '../../platform/encryption/PhoneKeys';
import { encryptionHost } from '../../platform/encryption/startedClient';
import { secretStorage } from '../../platform/secrets/secretStorage';
import {
  setEthreeAction,
  setEthreeCurrentGroupAction,
  setEthreeTokenAction,
} from '../../store/actions';
import { store } from '../../store/store';
import { startEncryption } from '../encryption/startEncryption';
import type { Service } from '../Service';

const startedClient = () => store.getState().EThreeReducer.ethree;

/** Has the chats readable by the time they open. */
export const encryption: Service = {
  name: 'encryption',
  setUp() {
    encryptionHost.client = startedClient;
  },
  async start() {
    if (startedClient()) return;
    store.dispatch(setEthreeAction());
    console.log('try to init VirgilSecurity');
    try {
      const client = await startEncryption();
      console.log('Try get me');
      store.dispatch(setEthreeAction(client));
    } catch (failure) {
      console.log(`The encryption has not started: ${failure}`);
      store.dispatch(setEthreeAction(null));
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
      client?.keys ?? (session && (await PhoneKeys.open(secretStorage, String(session.userID))));
    await keys?.clear();
  },
};
