/*
 * Offers a fixed set of session lengths as chips in a sheet. The chosen length belongs to the
 * caller: a tap reports the minutes and then closes the sheet, also when the chip was already
 * chosen. A duration that isn't in the set leaves all chips unmarked.
 */
import { StyleSheet, View } from 'react-native';
import { ChoiceChip } from '../../../../Components/forms/ChoiceChip';
import { lengthText } from '../records';
import { PickerSheet } from './PickerSheet';

/** Half an hour to eight hours */
const durations = Array.from({ length: 16 }, (_, index) => 30 * (index + 1));

type Props = {
  visible: boolean;
  /** Minutes */
  duration: number;
  onChoose: (duration: number) => void;
  onClose: () => void;
};

export const ModalPickDuration = ({ visible, duration, onChoose, onClose }: Props) => (
  <PickerSheet tx="circle.estimatedDuration" visible={visible} onClose={onClose}>
    <View role="radiogroup" style={styles.grid}>
      {durations.map((minutes) => (
        <ChoiceChip
          key={minutes}
          text={lengthText(minutes)}
          isChosen={minutes === duration}
          onChoose={() => {
            onChoose(minutes);
            onClose();
          }}
          style={styles.cell}
        />
      ))}
    </View>
  </PickerSheet>
);

/**
 * Three cells and two gaps fill a row: 3 × 31.3 + 2 × 3 = 99.9 percent. Wider cells would push the
 * third chip onto the next row.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: '3%', rowGap: 10, paddingHorizontal: 16 },
  cell: { width: '31.3%' },
});
