import { Pressable, StyleSheet } from 'react-native';
import type { ChatMessage } from '../../platform/chat/records';
import { useChannelContext } from '../channel/ChannelContext';
import { Reply } from './Reply';

type Props = { message: ChatMessage; onLongPress?: () => void };

/** What a message answers; a touch leads to it. */
export const QuotedMessage = ({ message, onLongPress }: Props) => {
  const { goToMessage } = useChannelContext();
  return (
    <Pressable
      role="button"
      onPress={() => void goToMessage(message.id)}
      onLongPress={onLongPress}
      style={styles.quote}
    >
      <Reply message={message} />
    </Pressable>
  );
};

const styles = StyleSheet.create({ quote: { marginVertical: 4, minHeight: 44 } });
