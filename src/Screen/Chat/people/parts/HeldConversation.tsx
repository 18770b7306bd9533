/*
 * Shows an existing conversation with its messages and composer inside another screen, until the
 * user sends something there. A listener on the channel waits for that message and then replaces
 * the screen by ChannelScreen. Threads are opened on top instead, so that one can come back from
 * them.
 */
import { useEffect, useEffectEvent } from 'react';
import { useClient } from '../../../../chat-kit/base/ChatContext';
import { Channel } from '../../../../chat-kit/channel/Channel';
import { MessageInput } from '../../../../chat-kit/composer/MessageInput';
import { MessageList } from '../../../../chat-kit/messageList/MessageList';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import type { ChatMessage } from '../../../../platform/chat/records';

/** What these people have written so far. Whoever goes on writing is in the conversation itself. */
export const HeldConversation = ({ channelId }: { channelId: string }) => {
  const client = useClient();
  const screen = useOwnScreen();
  const channel = client.channel('messaging', channelId);

  const openThread = (thread: ChatMessage) =>
    screen.navigate('ThreadScreen', { channelId, thread });
  // An effect event sees the latest screen and channelId, so the subscription needn't be renewed
  // when they change.
  const goOn = useEffectEvent(() => screen.replace('ChannelScreen', { channelId }));

  useEffect(() => {
    const subscription = channel.on('message.new', ({ message }) => {
      // Messages of others and one's own answers in threads leave the screen as it is.
      if (message && message.user?.id === client.userID && !message.parent_id) goOn();
    });
    return () => subscription.unsubscribe();
  }, [channel, client]);

  return (
    <Channel channel={channel} onThreadSelect={openThread}>
      <MessageList />
      <MessageInput />
    </Channel>
  );
};
