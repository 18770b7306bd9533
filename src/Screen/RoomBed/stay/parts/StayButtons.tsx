import { StyleSheet, View } from 'react-native';
import { OutlinedButton } from '../../../../Components/buttons/OutlinedButton';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { logWardEvent } from '../../logWardEvent';
import type { StaySheet } from './StaySheets';

type Props = { stayId: number; onOpen: (sheet: StaySheet) => void };

/** What a doctor does most often with a running stay. */
export const StayButtons = ({ stayId, onOpen }: Props) => {
  const open = (sheet: StaySheet, event: string) => () => {
    logWardEvent(event, 'Reservation Detail', stayId);
    onOpen(sheet);
  };
  return (
    <View style={styles.row}>
      <OutlinedButton
        tx="RoomBedScreen.discharge"
        onPress={open('discharge', 'Click to checkout patient schedule')}
        customStyle={styles.button}
      />
      <PrimaryButton
        tx="RoomBedScreen.createNote"
        onPress={open('note', 'Click to create note')}
        customStyle={[styles.button, styles.note]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingTop: 16 },
  button: { flex: 1 },
  note: { backgroundColor: '#476DD6' },
});
