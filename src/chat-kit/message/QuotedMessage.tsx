import { Pressable, StyleSheet } from 'react-native';
import { findMessage } from '../../platform/chat/findMessage';
import type { ChatMessage } from '../../platform/chat/records';
import { useChannelContext } from '../channel/ChannelContext';
import { useThreadId } from '../thread/ThreadContext';
import { Reply } from './Reply';

type Props = { message: ChatMessage; onLongPress?: () => void };

/** What a message answers; a touch leads to it, or from the channel into the thread where it stands. */
export const QuotedMessage = ({ message, onLongPress }: Props) => {
  const { channel, goToMessage, openThread } = useChannelContext();
  const isInThread = !!useThreadId();
  const { id, parent_id, show_in_channel } = message;

  const go = () => {
    if (isInThread || !parent_id || show_in_channel) return void goToMessage(id);
    const parent = findMessage(channel.state, parent_id);
    if (parent) openThread(parent);
    else void goToMessage(parent_id);
  };
  return (
    <Pressable role="button" onPress={go} onLongPress={onLongPress} style={styles.quote}>
      <Reply message={message} />
    </Pressable>
  );
};

const styles = StyleSheet.create({ quote: { marginVertical: 4, minHeight: 44 } });
