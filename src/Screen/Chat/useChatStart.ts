/*
 * Joins the two things that the chat needs, the encryption and a signed-in client, into one state
 * for the screen. Each has its own way to start, and retry starts only the one that is missing.
 */
import { useStore } from 'zustand';
import { useChatContext } from '../../chat-kit/base/ChatContext';
import { translate } from '../../i18n/i18n';
import { chatConnection } from '../../platform/chat/chatConnection';
import { useSession } from '../../session/useSession';
import { tell } from '../../utils/tell';
import { useEncryptionStart } from './shared/useEncryptionStart';

const tellNotStarted = () =>
  tell(translate('common.alert'), { more: translate('Channel.cannotStart') });

/** Whether the chat can be shown: the doctor has his keys here, and is signed in to the service. */
export const useChatStart = () => {
  const session = useSession();
  const { client, isOnline } = useChatContext();
  const isConnecting = useStore(chatConnection, (state) => state.isConnecting);
  const encryption = useEncryptionStart(tellNotStarted);

  const retry = () => {
    if (!encryption.isReady) encryption.retry();
    if (!client && session) chatConnection.switchUser(session);
  };
  // Both can be true at once, when keys and client are there but isOnline is false. An undefined
  // isOnline doesn't count as a failure.
  return {
    isReady: encryption.isReady && !!client,
    hasFailed: encryption.hasFailed || isOnline === false || (!client && !isConnecting),
    retry,
  };
};
