/*
 * Opens one conversation from the route's parameters. The outer component finds the id and the
 * client, and the inner one is keyed by that id, so it starts afresh when the route turns to
 * another conversation. The channel object goes both to the header and to Channel, which surrounds
 * the list and the input; a chosen message leads on to ThreadScreen.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { KeyboardSpace } from '../../Components/frame/KeyboardSpace';
import { useLoadedAhead } from '../../Components/frame/useLoadedAhead';
import { useClient } from '../../chat-kit/base/ChatContext';
import { Channel } from '../../chat-kit/conversation/Channel';
import { MessageInput } from '../../chat-kit/messageInput/MessageInput';
import { MessageList } from '../../chat-kit/messageList/MessageList';
import { TypingIndicator } from '../../chat-kit/messageList/TypingIndicator';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import type { ChatClient } from '../../platform/chat/ChatClient';
import type { ChatMessage } from '../../platform/chat/records';
import { Colors } from '../../utils/colors';
import { conversationRoutes } from './conversationRoutes';
import { ChannelHeader } from './parts/ChannelHeader';
import type { ChatParams } from './routes';

/** One conversation */
export default function ChannelScreen() {
  const { params } = useRoute<RouteProp<ChatParams, 'ChannelScreen'>>();
  const client = useClient();
  // A caller may pass the id or a whole channel; the id wins if both are there. With neither,
  // nothing is drawn.
  const id = params.channelId ?? params.channel?.id;
  return id ? <Conversation key={id} client={client} id={id} target={params} /> : null;
}

const nextScreens = Object.values(conversationRoutes);

type Props = { client: ChatClient; id: string; target: ChatParams['ChannelScreen'] };

const Conversation = ({ client, id, target }: Props) => {
  const { navigate } = useOwnScreen();
  // Runs on each render, so it relies on the client accepting repeated calls for the same id.
  const channel = client.channel('messaging', id);
  useLoadedAhead(nextScreens);
  // useState calls the outer arrow once and keeps the inner one, so onThreadSelect never changes
  // while this is mounted. It holds the first id and navigate it saw, which is right for the id
  // only because of the key above: without it, a thread could open under the former conversation.
  const [openThread] = useState(
    () => (thread: ChatMessage) => navigate('ThreadScreen', { channelId: id, thread }),
  );
  return (
    <SafeAreaView style={styles.screen}>
      <ChannelHeader channel={channel} />
      <Channel channel={channel} target={target} onThreadSelect={openThread}>
        <KeyboardSpace style={styles.body}>
          <MessageList />
          <TypingIndicator channel={channel} />
          <MessageInput />
        </KeyboardSpace>
      </Channel>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.white, flex: 1 },
  body: { flex: 1 },
});
