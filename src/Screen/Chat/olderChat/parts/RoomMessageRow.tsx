import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { isSameDay } from '../../../../utils/isSameDay';
import { DAY } from '../../../../utils/timeFormats';
import { useFormerMember } from '../queries';
import type { RoomEntry } from '../records';
import { type MessageProps, TextMessage } from './TextMessage';

type Props = MessageProps & {
  older?: RoomEntry;
  /** Its author is in the group no more. */
  hasLeft: boolean;
};

/** A message, below its date when it is the first one of a day. */
export const RoomMessageRow = ({ older, hasLeft, ...message }: Props) => {
  const { entry, sender } = message;
  const former = useFormerMember(entry.user._id, hasLeft);
  return (
    <View>
      {isSameDay(entry, older) ? null : (
        <Text style={styles.date}>{dayjs(entry.createdAt).format(DAY)}</Text>
      )}
      <TextMessage {...message} sender={sender ?? former} />
    </View>
  );
};

const styles = StyleSheet.create({
  date: { ...textStyles.quiet, paddingVertical: 8, textAlign: 'center' },
});
