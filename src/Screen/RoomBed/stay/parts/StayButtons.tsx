import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { Colors } from '../../../../utils/colors';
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
      <PrimaryButton
        tx="RoomBedScreen.discharge"
        onPress={open('discharge', 'Click to checkout patient schedule')}
        customStyle={[styles.button, styles.discharge]}
        textStyle={styles.dischargeText}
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
  discharge: { backgroundColor: Colors.white, borderColor: Colors.blue_primary, borderWidth: 1 },
  dischargeText: { color: Colors.blue_primary },
  note: { backgroundColor: '#476DD6' },
});
