import { isIOS } from '../../utils/platform';
import { pushClient } from '../push/pushClient';
import { owedRequests } from '../secrets/owedRequests';
import { chatUsers, type Metadata, type UserId } from './chatUsers';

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

type Removal = { userId: UserId; token: string };

/** Without a network it goes on sending the doctor's messages here, whoever signs in next. */
const removals = owedRequests<Removal>('hospital-chat-removals', ({ userId, token }) =>
  chatUsers.removePushToken(userId, pushType(), token),
);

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
    await quietly(async () => {
      const token = await pushClient.getToken();
      await removals.replace(
        (removal) => removal.userId === userId,
        () => chatUsers.addPushToken(userId, pushType(), token),
      );
    });
  },

  finishLeaving: () => void quietly(removals.sendAll),

  /** The sign-out waits for it, before the token goes. */
  async deleteToken(userId?: UserId) {
    if (!userId) return;
    await quietly(async () => removals.add({ userId, token: await pushClient.getToken() }));
  },
};
