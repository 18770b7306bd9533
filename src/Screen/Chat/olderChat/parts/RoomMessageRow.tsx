import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors } from '../../../../utils/colors';
import { isSameDay } from '../../../../utils/isSameDay';
import type { RoomEntry } from '../records';
import { type MessageProps, TextMessage } from './TextMessage';

/** A message, below its date when it is the first one of a day. */
export const RoomMessageRow = ({ older, ...message }: MessageProps & { older?: RoomEntry }) => (
  <View>
    {isSameDay(message.entry, older) ? null : (
      <Text style={styles.date}>{dayjs(message.entry.createdAt).format('DD/MM/YYYY')}</Text>
    )}
    <TextMessage {...message} />
  </View>
);

const styles = StyleSheet.create({
  date: {
    color: Colors.black_3,
    fontFamily: FontPicker.normal,
    fontSize: 13,
    paddingVertical: 8,
    textAlign: 'center',
  },
});
