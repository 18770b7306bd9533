/*
 * Writes the latest message as one line made of parts, which may be bold or struck through, or a
 * still ellipsis while it is not decrypted.
 */
import { StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../utils/FontPicker';
import { chatTexts } from '../base/chatTexts';
import type { LatestMessagePreview } from './latestMessagePreview';

type Props = { latestMessagePreview: LatestMessagePreview };

export const ChannelPreviewMessage = ({ latestMessagePreview }: Props) => {
  const { isDecrypted, previews } = latestMessagePreview;
  // Moving dots in many rows would hold up the scrolling.
  if (!isDecrypted) return <Text style={styles.line}>…</Text>;
  // The parts are nested in one outer `Text`, so they run on as a single sentence and are cut off
  // together at the end of the line.
  return (
    <Text numberOfLines={1} style={styles.line}>
      {previews.map(({ bold, text, isStruck }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same words may come twice
        <Text key={index} style={[bold && styles.bold, isStruck && styles.struck]}>
          {text}
        </Text>
      ))}
    </Text>
  );
};

/**
 * `flex: 1` gives the words the room that the status and date beside them leave.
 */
const styles = StyleSheet.create({
  line: { ...chatTexts.quiet, flex: 1 },
  bold: { fontFamily: FontPicker.Inter.semiBold },
  struck: { textDecorationLine: 'line-through' },
});
