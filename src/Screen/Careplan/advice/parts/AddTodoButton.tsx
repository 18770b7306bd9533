/*
 * Draws a dashed button with a fixed icon and label and passes each press to the caller, which
 * decides what opens.
 */
import { StyleSheet } from 'react-native';
import { DashedButton } from '../../../../Components/buttons/DashedButton';
import { Images } from '../../../../Image/Images';

/** The dashed box below the to-dos. */
export const AddTodoButton = ({ onPress }: { onPress: () => void }) => (
  <DashedButton
    icon={Images.ADD}
    tx="DoctorAdvice.addAdvice"
    onPress={onPress}
    style={styles.line}
  />
);

const styles = StyleSheet.create({ line: { flexDirection: 'row', justifyContent: 'center' } });
