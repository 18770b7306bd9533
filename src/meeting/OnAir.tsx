/*
 * Shows a red dot with the words for recording, streaming or both, and nothing when neither is
 * noted.
 */
import { StyleSheet, Text } from 'react-native';
import { whiteTexts } from '../Components/texts/whiteTexts';
import { useText } from '../i18n/useText';
import type { RoomNotes } from '../platform/videoRooms/records';
import { Colors } from '../utils/colors';

/** Tells everybody in a room that it is being recorded or streamed. */
export const OnAir = ({ notes }: { notes: RoomNotes }) => {
  const t = useText();
  // A note that isn't set leaves a falsy entry; dropping it keeps a stray " · " out of the joined
  // text.
  const signs = [
    notes.recordedSince && t('Meeting.recorded'),
    notes.streamedSince && t('Meeting.streamed'),
  ].filter(Boolean);
  return signs.length > 0 ? (
    <Text role="status" style={styles.sign}>
      <Text style={styles.light}>● </Text>
      {signs.join(' · ')}
    </Text>
  ) : null;
};

const styles = StyleSheet.create({ sign: whiteTexts.caption, light: { color: Colors.red_470 } });
