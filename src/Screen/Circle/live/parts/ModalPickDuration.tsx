import { Pressable, StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';
import { lengthText } from '../week';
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
      {durations.map((minutes) => {
        const isChosen = minutes === duration;
        return (
          <Pressable
            key={minutes}
            role="radio"
            aria-checked={isChosen}
            onPress={() => {
              onChoose(minutes);
              onClose();
            }}
            style={[styles.cell, isChosen && styles.chosen]}
          >
            <Text style={[textStyles.strong, isChosen && styles.chosenText]}>
              {lengthText(minutes)}
            </Text>
          </Pressable>
        );
      })}
    </View>
  </PickerSheet>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: '3%', rowGap: 10, paddingHorizontal: 16 },
  cell: {
    alignItems: 'center',
    borderColor: Colors.blue_primary,
    borderRadius: 12,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 44,
    width: '31.3%',
  },
  chosen: { backgroundColor: Colors.blue_primary },
  chosenText: { color: Colors.white },
});
