/*
 * Lets the user choose a first and a last day in a bottom sheet. The form collects changes as a
 * draft over the current range and hands over only that draft on acceptance; cancelling just
 * closes. A range whose ends are the wrong way round shows an error and disables acceptance.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CancelButton } from '../../../../Components/buttons/CancelButton';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { PeriodPicker } from '../../../../Components/forms/PeriodPicker';
import { Colors, getColor } from '../../../../utils/colors';
import { FontPicker } from '../../../../utils/FontPicker';
import { isTurnedRound, type Range } from '../records';

type Props = {
  visible: boolean;
  onClose: () => void;
  currentPickDate: Range;
  /** Gets the ends that were chosen. */
  setCurrentPickDate: (edited: Partial<Range>) => void;
};

export const ModalPickFromToDate = ({ visible, onClose, ...given }: Props) => (
  <BottomSheet visible={visible} onClose={onClose} label="Chọn khoảng thời gian">
    <RangeForm onClose={onClose} {...given} />
  </BottomSheet>
);

const RangeForm = ({ onClose, currentPickDate, setCurrentPickDate }: Omit<Props, 'visible'>) => {
  // Holds only the ends that were changed, so accepting without a change hands over an empty
  // object.
  const [edited, edit] = useState<Partial<Range>>({});
  // Chosen ends win over the current ones. For 1 to 7 March, choosing the 3rd as start leaves the
  // draft with a start alone; choosing the 5th as end then fixes both, 3 to 5.
  const range = { ...currentPickDate, ...edited };
  const isWrong = isTurnedRound(range);

  const accept = () => {
    // The draft goes out before the sheet is told to close.
    setCurrentPickDate(edited);
    onClose();
  };

  return (
    <View>
      {isWrong ? (
        <Text role="alert" style={styles.error}>
          Từ ngày phải trước đến ngày
        </Text>
      ) : null}
      <View style={styles.body}>
        <PeriodPicker
          mode="date"
          labels={{ Start: 'Từ ngày', End: 'Đến ngày' }}
          value={range}
          // Until another last day is chosen, it goes on to each new day.
          onChange={(end, day) => edit({ ...(end === 'Start' ? edited : range), [end]: day })}
        />
        <PrimaryButton text="Chọn khoảng thời gian" disabled={isWrong} onPress={accept} />
        <CancelButton tx="SetupWorkingTimeSlot.cancel" onPress={onClose} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  error: {
    backgroundColor: getColor('danger'),
    color: Colors.white,
    fontFamily: FontPicker.normal,
    padding: 12,
    textAlign: 'center',
  },
  body: { gap: 8, padding: 16 },
});
