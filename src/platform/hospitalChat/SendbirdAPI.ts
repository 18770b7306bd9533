import { logFailure } from '../../utils/logFailure';
import { isIOS } from '../../utils/platform';
import { pushClient } from '../push/pushClient';
import { owedRequests } from '../secrets/owedRequests';
import { type ChatUser, chatUsers, type Metadata } from './chatUsers';

const pushType = () => (isIOS() ? 'apns' : 'gcm');

/** No failure reaches the caller: sign-in, sign-out and a change of workspace go on. */
const quietly = async (work: () => Promise<unknown>) => {
  try {
    await work();
  } catch (failure) {
    logFailure('Hospital chat', failure);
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

type Removal = { userId: ChatUser['id']; key: string; token: string };

/** Without a network it goes on sending the doctor's messages here, whoever signs in next. */
const removals = owedRequests<Removal>('hospital-chat-removals', ({ userId, key, token }) =>
  chatUsers.removePushToken({ id: userId, key }, pushType(), token),
);

/** Keeps the doctor's user of the partner hospitals' web chat in step with the app. */
export const SendbirdAPI = {
  async updateMetadata(user?: ChatUser, wsID?: number | string | null) {
    if (!user) return;
    await quietly(async () => {
      const stored = await chatUsers.getMetadata(user);
      const workspace: Metadata = wsID ? { wsID: String(wsID) } : {};
      const { changed, added } = metadataChanges(stored, { ...workspace, role: 'doctor' });
      if (isFilled(changed)) await chatUsers.changeMetadata(user, changed);
      if (isFilled(added)) await chatUsers.addMetadata(user, added);
    });
  },

  async addToken(user?: ChatUser) {
    if (!user) return;
    await quietly(async () => {
      const token = await pushClient.getOwnToken();
      await removals.replace(
        (removal) => removal.userId === user.id,
        () => chatUsers.addPushToken(user, pushType(), token),
      );
    });
  },

  finishLeaving: () => void quietly(removals.sendAll),

  /** The sign-out waits for it, before the token goes. */
  async deleteToken(user?: ChatUser) {
    if (!user) return;
    const { id: userId, key } = user;
    await quietly(async () => removals.add({ userId, key, token: await pushClient.getOwnToken() }));
  },
};
