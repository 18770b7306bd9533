/*
 * Shows a conversation, held or not yet begun, inside another screen, and moves to ChannelScreen
 * as soon as the user has sent a message in it. A channel without an id has no messages to list,
 * so a short text stands in their place above the input.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useClient } from '../../../chat-kit/base/ChatContext';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { Channel } from '../../../chat-kit/conversation/Channel';
import { MessageInput } from '../../../chat-kit/messageInput/MessageInput';
import { MessageList } from '../../../chat-kit/messageList/MessageList';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';

/**
 * What these people have written so far. Whoever goes on writing is in the conversation itself; the
 * first message makes it.
 */
export const HeldConversation = ({ channel }: { channel: ChatChannel }) => {
  const client = useClient();
  const screen = useOwnScreen();
  // An effect event reads channel.id when the message arrives, not when the effect ran: a new
  // channel may have had none then. Replacing the screen keeps the way back from leading here
  // again.
  const goOn = useEffectEvent(() => screen.replace('ChannelScreen', { channelId: channel.id }));

  useEffect(() => {
    // The client reports messages of other channels too, hence the comparison of cid. Messages of
    // other people and answers in a thread, which have a parent_id, leave the user where he is.
    const subscription = client.on('message.new', ({ cid, message }) => {
      const isOwn = cid === channel.cid && message?.user?.id === client.userID;
      if (isOwn && !message?.parent_id) goOn();
    });
    return () => subscription.unsubscribe();
  }, [channel, client]);

  return (
    <Channel
      channel={channel}
      onThreadSelect={(thread) =>
        screen.navigate('ThreadScreen', { channelId: channel.id ?? '', thread })
      }
    >
      {channel.id ? (
        <MessageList />
      ) : (
        <View style={styles.empty}>
          <Text style={chatTexts.caption}>No chats here yet...</Text>
        </View>
      )}
      <MessageInput />
    </Channel>
  );
};

const styles = StyleSheet.create({
  empty: { alignItems: 'center', flex: 1, justifyContent: 'center' },
});
