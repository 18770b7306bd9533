import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { Colors } from '../../../utils/colors';

/** Closes an editor without a change. */
export const CancelButton = ({ onPress }: { onPress: () => void }) => (
  <PrimaryButton
    tx="SetupWorkingTimeSlot.cancel"
    onPress={onPress}
    customStyle={{ backgroundColor: Colors.white }}
    textStyle={{ color: Colors.black }}
  />
);
