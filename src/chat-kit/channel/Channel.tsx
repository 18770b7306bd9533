import { type ReactNode, useEffect, useMemo } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage, MessageStatus, MessageToSend } from '../../platform/chat/records';
import { useChatClient, useChatContext } from '../root/ChatContext';
import { useHeard } from '../root/useHeard';
import { useUnchanged } from '../root/useUnchanged';
import { ChannelContext } from './ChannelContext';
import { newMessage } from './newMessage';
import { useMessagePages } from './useMessagePages';

/** For a phone without a store: the message is shown, and says itself what has become of it. */
const sendAtOnce = async (channel: ChatChannel, message: ChatMessage) => {
  const show = (status: MessageStatus) =>
    channel.hear({ type: 'message.new', message: { ...message, status } });
  show('sending');
  await channel.sendMessage(message).then(
    () => show('received'),
    () => show('failed'),
  );
};

type Props = { channel: ChatChannel; messageId?: string; children: ReactNode };

/** Stands around a conversation: loads its messages and carries out what the doctor does in it. */
export const Channel = ({ channel, messageId, children }: Props) => {
  const client = useChatClient();
  const { decryptedTexts, isOnline, offlineStore } = useChatContext();
  const pages = useMessagePages(channel, messageId);

  const operations = useMemo(() => {
    const retrySendMessage = (message: ChatMessage) =>
      offlineStore?.sendMessage(channel, message) ?? sendAtOnce(channel, message);
    return {
      async sendMessage(message: MessageToSend) {
        // Whoever reads further up comes back to the newest messages with his own.
        if (!channel.isUpToDate) await channel.loadMessages('latest').catch(() => {});
        await retrySendMessage(newMessage(channel, client.user, message));
      },
      retrySendMessage,
      editMessage: (message: MessageToSend & { id: string }) => client.updateMessage(message),
    };
  }, [channel, client, offlineStore]);

  // Whoever opens a conversation hands its keys to those who lack them.
  const members = useHeard(channel, () => Object.keys(channel.state.members).join());
  useEffect(() => {
    if (members && isOnline && channel.initialized)
      decryptedTexts?.shareKeys(channel).catch(() => {});
  }, [channel, members, isOnline, decryptedTexts]);

  return (
    <ChannelContext value={useUnchanged({ channel, ...pages, ...operations })}>
      {children}
    </ChannelContext>
  );
};
