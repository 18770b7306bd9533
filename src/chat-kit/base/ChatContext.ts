import type { OwnScreen } from '../../navigation/useOwnScreen';
import type { ChatClient } from '../../platform/chat/ChatClient';
import type { ChatAppSettings, UserMute } from '../../platform/chat/records';
import type { ChatStore } from '../../platform/chatStore/ChatStore';
import type { DecryptedTexts } from '../../platform/encryption/DecryptedTexts';
import { createKitContext, useProvided } from './kitContext';
import type { PagedChannels } from './PagedChannels';

/** Shows a file above its screen, or says why not. It tells while the file is on its way. */
export type OpenFile = (
  screen: OwnScreen,
  file: { url: string; title?: string },
  setIsDownloading: (isDownloading: boolean) => void,
) => void;

export type ChatContextValue = {
  openFile: OpenFile;
  /** Absent until the doctor is signed in to the chat. */
  client?: ChatClient;
  /** His channels, as long as there is a client */
  paged?: PagedChannels;
  /** Absent until his encryption has started. */
  decryptedTexts?: DecryptedTexts;
  /** What the phone keeps, for the time without a connection. */
  offlineStore?: ChatStore;
  appSettings: ChatAppSettings | null;
  /** Null while it isn't known. */
  isOnline: boolean | null;
  /** Whom the doctor has muted */
  mutedUsers: UserMute[];
};

export const ChatContext = createKitContext<ChatContextValue>();

export const useChatContext = () => useProvided(ChatContext, 'ChatContext', 'Chat');

/** For what is shown only to a doctor who is signed in to the chat. */
export const useClient = () => {
  const { client } = useChatContext();
  if (!client) throw new Error('The doctor is not signed in to the chat');
  return client;
};
