import { useEffect, useEffectEvent } from 'react';
import { Channel } from '../../../../chat-kit/channel/Channel';
import { MessageInput } from '../../../../chat-kit/composer/MessageInput';
import { MessageList } from '../../../../chat-kit/messageList/MessageList';
import { useClient } from '../../../../chat-kit/root/ChatContext';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';

/** What these people have written so far. Whoever goes on writing is in the conversation itself. */
export const HeldConversation = ({ channelId }: { channelId: string }) => {
  const client = useClient();
  const screen = useOwnScreen();
  const channel = client.channel('messaging', channelId);

  const goOn = useEffectEvent(() => screen.replace('ChannelScreen', { channelId }));

  useEffect(() => {
    const subscription = channel.on('message.new', ({ message }) => {
      if (message?.user?.id === client.userID) goOn();
    });
    return () => subscription.unsubscribe();
  }, [channel, client]);

  return (
    <Channel channel={channel}>
      <MessageList />
      <MessageInput />
    </Channel>
  );
};
