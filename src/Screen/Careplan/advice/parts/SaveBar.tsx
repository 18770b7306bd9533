/*
 * Puts a save button into the bottom bar, where canSave decides both whether it can be pressed and
 * whether it is faded to 0.4.
 */
import { StyleSheet } from 'react-native';
import { BottomBar } from '../../../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';

type Props = { canSave: boolean; onSave: () => void };

export const SaveBar = ({ canSave, onSave }: Props) => (
  <BottomBar>
    <PrimaryButton
      tx="DoctorAdvice.save"
      disabled={!canSave}
      onPress={onSave}
      customStyle={!canSave && styles.pale}
    />
  </BottomBar>
);

const styles = StyleSheet.create({ pale: { opacity: 0.4 } });
