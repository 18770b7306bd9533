import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { Channel } from '../../../../chat-kit/channel/Channel';
import { MessageInput } from '../../../../chat-kit/composer/MessageInput';
import { MessageInputProvider } from '../../../../chat-kit/composer/MessageInputProvider';
import { MessageList } from '../../../../chat-kit/messageList/MessageList';
import { useChatClient } from '../../../../chat-kit/root/ChatContext';
import '../../../../chat-kit/root/deviceHandlers';
import { replace } from '../../../../navigation/navigationService';

/** What these people have written so far. Whoever goes on writing is in the conversation itself. */
export const HeldConversation = ({ channelId }: { channelId: string }) => {
  const client = useChatClient();
  const channel = client.channel('messaging', channelId);
  const isFocused = useIsFocused();

  useEffect(() => {
    const subscription = channel.on('message.new', ({ message }) => {
      if (message?.user?.id === client.userID) replace('ChannelScreen', { channelId });
    });
    return () => subscription.unsubscribe();
  }, [channel, channelId, client]);

  return (
    <Channel channel={channel}>
      <MessageList />
      <MessageInputProvider isActive={isFocused}>
        <MessageInput />
      </MessageInputProvider>
    </Channel>
  );
};
