import { isIOS } from '../../utils/platform';
import { pushClient } from '../push/pushClient';
import { chatUsers, type Metadata, type UserId } from './chatUsers';
import { hospitalChatHost } from './hospitalChatHost';

const pushType = () => (isIOS() ? 'apns' : 'gcm');

/** No failure reaches the caller: sign-in, sign-out and a change of workspace go on. */
const quietly = async (work: () => Promise<unknown>) => {
  try {
    await work();
  } catch (failure) {
    console.log('Hospital chat:', (failure as Error).message);
  }
};

/** What to change and what to add, so that the user's metadata say what is wanted. */
const metadataChanges = (stored: Metadata, wanted: Metadata) => {
  const changed: Metadata = {};
  const added: Metadata = {};
  for (const [key, value] of Object.entries(wanted)) {
    if (typeof stored[key] !== 'string') added[key] = value;
    else if (stored[key] !== value) changed[key] = value;
  }
  return { changed, added };
};

const isFilled = (metadata: Metadata) => Object.keys(metadata).length > 0;

/** Keeps the doctor's user of the partner hospitals' web chat in step with the app. */
export const SendbirdAPI = {
  async updateMetadata(userId?: UserId, wsID?: number | string | null) {
    if (!userId) return;
    await quietly(async () => {
      const stored = await chatUsers.getMetadata(userId);
      const workspace: Metadata = wsID ? { wsID: String(wsID) } : {};
      const { changed, added } = metadataChanges(stored, { ...workspace, role: 'doctor' });
      if (isFilled(changed)) await chatUsers.changeMetadata(userId, changed);
      if (isFilled(added)) await chatUsers.addMetadata(userId, added);
    });
  },

  async addToken(userId?: UserId) {
    if (!userId) return;
    await quietly(async () =>
      chatUsers.addPushToken(userId, pushType(), await pushClient.getToken()),
    );
  },

  /** Takes this phone off all pushes of the doctor. The sign-out waits for it. */
  async deleteToken(userId?: UserId) {
    if (!userId) return;
    await quietly(async () => {
      const token = await pushClient.getToken();
      await pushClient.deleteToken();
      await hospitalChatHost.forgetPushToken(token);
      await chatUsers.removePushToken(userId, pushType(), token);
    });
  },
};
