import { StyleSheet, Text, View } from 'react-native';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { LoadingDots } from './LoadingDots';
import { useTypingString } from './useTypingString';

/** In points, below the newest message: its time and its ticks stay in sight while somebody writes. */
export const ROOM_FOR_TYPING = 22;

type Props = { channel: ChatChannel; thread?: { id: string } };

/** Lies over the lower edge of the messages while somebody writes. */
export const TypingIndicator = ({ channel, thread }: Props) => {
  const text = useTypingString(channel, thread);
  if (!text) return null;
  return (
    <View style={styles.edge}>
      <View role="status" style={styles.line}>
        <LoadingDots />
        <Text numberOfLines={1} style={styles.text}>
          {text}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  edge: { height: 0 },
  line: {
    alignItems: 'center',
    backgroundColor: colors.white_90,
    bottom: 0,
    flexDirection: 'row',
    gap: 8,
    height: 24,
    paddingHorizontal: 8,
    position: 'absolute',
    width: '100%',
  },
  text: { ...chatTexts.quiet, flex: 1 },
});
