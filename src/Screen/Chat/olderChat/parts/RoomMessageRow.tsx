import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { isSameDay } from '../../../../utils/isSameDay';
import { DAY } from '../../../../utils/timeFormats';
import type { RoomEntry } from '../records';
import { type MessageProps, TextMessage } from './TextMessage';

/** A message, below its date when it is the first one of a day. */
export const RoomMessageRow = ({ older, ...message }: MessageProps & { older?: RoomEntry }) => (
  <View>
    {isSameDay(message.entry, older) ? null : (
      <Text style={styles.date}>{dayjs(message.entry.createdAt).format(DAY)}</Text>
    )}
    <TextMessage {...message} />
  </View>
);

const styles = StyleSheet.create({
  date: { ...textStyles.quiet, paddingVertical: 8, textAlign: 'center' },
});
