/*
 * Shows one message with its answers and a header that tells who wrote it or who is typing. The
 * route brings the channel's id and a copy of the message; the channel's state is then asked for
 * the current one at each event heard. The thread's id is given through ThreadContext, which has
 * to surround Channel so that what is inside can tell the thread from the whole conversation.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { KeyboardSpace } from '../../Components/frame/KeyboardSpace';
import { useClient } from '../../chat-kit/base/ChatContext';
import { useHeard } from '../../chat-kit/base/useHeard';
import { ThreadContext } from '../../chat-kit/channel/ThreadContext';
import { Channel } from '../../chat-kit/conversation/Channel';
import { useTypingString } from '../../chat-kit/messageList/useTypingString';
import { userName } from '../../chat-kit/texts/userName';
import { Thread } from '../../chat-kit/thread/Thread';
import { useText } from '../../i18n/useText';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { findMessage } from '../../platform/chat/findMessage';
import type { ChatMessage } from '../../platform/chat/records';
import { Colors } from '../../utils/colors';
import { ScreenHeader } from './parts/ScreenHeader';
import type { ChatParams } from './routes';

/** The answers to one message of a conversation */
export default function ThreadScreen() {
  const { channelId, thread } = useRoute<RouteProp<ChatParams, 'ThreadScreen'>>().params;
  const channel = useClient().channel('messaging', channelId);
  // The message changes with each answer to it.
  const parent = useHeard(channel, () => findMessage(channel.state, thread.id) ?? thread);
  return (
    <SafeAreaView style={styles.screen}>
      <ThreadScreenHeader channel={channel} parent={parent} />
      <ThreadContext value={thread.id}>
        <Channel channel={channel}>
          <KeyboardSpace style={styles.body}>
            <Thread parent={parent} />
          </KeyboardSpace>
        </Channel>
      </ThreadContext>
    </SafeAreaView>
  );
}

/**
 * A component of its own, so that a change in who is typing draws the header again and not the
 * whole thread.
 */
const ThreadScreenHeader = ({ channel, parent }: { channel: ChatChannel; parent: ChatMessage }) => {
  const t = useText();
  const typing = useTypingString(channel, parent);
  // An empty typing text gives way to the name of the parent message's author.
  return (
    <ScreenHeader
      titleText={t('Channel.threadReply')}
      subtitleText={typing || `${t('Channel.with')} ${userName(parent.user)}`}
    />
  );
};

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.white, flex: 1 },
  body: { flex: 1 },
});
