import { useEffect } from 'react';
import { Channel } from '../../../../chat-kit/channel/Channel';
import { MessageInput } from '../../../../chat-kit/composer/MessageInput';
import { MessageList } from '../../../../chat-kit/messageList/MessageList';
import { useClient } from '../../../../chat-kit/root/ChatContext';
import { replace } from '../../../../navigation/navigationService';

/** What these people have written so far. Whoever goes on writing is in the conversation itself. */
export const HeldConversation = ({ channelId }: { channelId: string }) => {
  const client = useClient();
  const channel = client.channel('messaging', channelId);

  useEffect(() => {
    const subscription = channel.on('message.new', ({ message }) => {
      if (message?.user?.id === client.userID) replace('ChannelScreen', { channelId });
    });
    return () => subscription.unsubscribe();
  }, [channel, channelId, client]);

  return (
    <Channel channel={channel}>
      <MessageList />
      <MessageInput />
    </Channel>
  );
};
