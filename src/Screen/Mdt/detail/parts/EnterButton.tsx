import { StyleSheet } from 'react-native';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import type { TextKey } from '../../../../i18n/textKey';
import { useAppSelector } from '../../../../store/store';
import { Colors } from '../../../../utils/colors';

/** The way into a room. Nobody sits in two meetings at once. */
export const EnterButton = ({ tx, onPress }: { tx: TextKey; onPress: () => void }) => {
  const isInMeeting = useAppSelector((state) => !!state.meetReducer.meetInfo.roomDetail?.id);
  return isInMeeting ? (
    <PrimaryButton
      disabled
      tx="DisciplinaryDetailScreen.enteredMdtRoom"
      customStyle={styles.off}
      textStyle={styles.offText}
    />
  ) : (
    <PrimaryButton tx={tx} onPress={onPress} />
  );
};

const styles = StyleSheet.create({
  off: { backgroundColor: Colors.gray_300 },
  offText: { color: Colors.gray_600 },
});
