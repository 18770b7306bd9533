import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Channel } from '../../chat-kit/channel/Channel';
import { MessageInput } from '../../chat-kit/composer/MessageInput';
import { MessageInputProvider } from '../../chat-kit/composer/MessageInputProvider';
import { MessageList } from '../../chat-kit/messageList/MessageList';
import { TypingIndicator } from '../../chat-kit/messageList/TypingIndicator';
import { useChatContext } from '../../chat-kit/root/ChatContext';
import '../../chat-kit/root/deviceHandlers';
import { KeyboardSpace } from '../../Components/frame/KeyboardSpace';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { LoadFailed } from '../../Components/lists/LoadFailed';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { ChannelHeader } from './parts/ChannelHeader';
import type { ChatParams } from './routes';
import { useChatStart } from './useChatStart';

/** One conversation. Opened from a push it may have to wait for the chat itself. */
export default function ChannelScreen() {
  const { params } = useRoute<RouteProp<ChatParams, 'ChannelScreen'>>();
  const { client } = useChatContext();
  const { isReady, hasFailed, retry } = useChatStart();
  const id = params.channelId ?? params.channel?.id;

  if (!client || !isReady || !id)
    return (
      <ScreenFrame>
        <HeaderCustom showBack />
        {hasFailed ? <LoadFailed onReload={retry} /> : <LoadingOverlay />}
      </ScreenFrame>
    );
  return <Conversation channel={client.channel('messaging', id)} messageId={params.messageId} />;
}

const Conversation = ({ channel, messageId }: { channel: ChatChannel; messageId?: string }) => (
  <SafeAreaView style={styles.screen}>
    <ChannelHeader channel={channel} />
    <Channel key={channel.cid} channel={channel} messageId={messageId}>
      <KeyboardSpace style={styles.body}>
        <MessageList messageId={messageId} />
        <TypingIndicator channel={channel} />
        <Writing />
      </KeyboardSpace>
    </Channel>
  </SafeAreaView>
);

const Writing = () => (
  <MessageInputProvider isActive={useIsFocused()}>
    <MessageInput />
  </MessageInputProvider>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: '#FFFFFF', flex: 1 },
  body: { flex: 1 },
});
