import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Channel } from '../../chat-kit/channel/Channel';
import { useTypingString } from '../../chat-kit/messageList/useTypingString';
import { useChatClient } from '../../chat-kit/root/ChatContext';
import '../../chat-kit/root/deviceHandlers';
import { KeyboardSpace } from '../../Components/frame/KeyboardSpace';
import { useHeard } from '../../chat-kit/root/useHeard';
import { Thread } from '../../chat-kit/thread/Thread';
import { useText } from '../../i18n/useText';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { ScreenHeader } from './parts/ScreenHeader';
import type { ChatParams } from './routes';

/** The answers to one message of a conversation */
export default function ThreadScreen() {
  const { channelId, thread } = useRoute<RouteProp<ChatParams, 'ThreadScreen'>>().params;
  const channel = useChatClient().channel('messaging', channelId);
  const isFocused = useIsFocused();
  // The message changes with each answer to it.
  const parent = useHeard(
    channel,
    () => channel.state.messages.find(({ id }) => id === thread.id) ?? thread,
  );
  return (
    <SafeAreaView style={styles.screen}>
      <ThreadScreenHeader channel={channel} parent={parent} />
      <Channel channel={channel} threadList>
        <KeyboardSpace style={styles.body}>
          <Thread parent={parent} isActive={isFocused} />
        </KeyboardSpace>
      </Channel>
    </SafeAreaView>
  );
}

const ThreadScreenHeader = ({ channel, parent }: { channel: ChatChannel; parent: ChatMessage }) => {
  const t = useText();
  const typing = useTypingString(channel, parent);
  return (
    <ScreenHeader
      inSafeArea
      titleText={t('Channel.threadReply')}
      subtitleText={typing || `${t('Channel.with')} ${parent.user?.name ?? ''}`}
    />
  );
};

const styles = StyleSheet.create({
  screen: { backgroundColor: '#FFFFFF', flex: 1 },
  body: { flex: 1 },
});
