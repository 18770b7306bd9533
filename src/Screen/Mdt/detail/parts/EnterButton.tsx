import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import type { TextKey } from '../../../../i18n/textKey';
import { useAppSelector } from '../../../../store/store';

/** The way into a room. Nobody sits in two meetings at once. */
export const EnterButton = ({ tx, onPress }: { tx: TextKey; onPress: () => void }) => {
  const isInMeeting = useAppSelector((state) => !!state.meetReducer.meetInfo.roomDetail?.id);
  return isInMeeting ? (
    <PrimaryButton disabled tx="DisciplinaryDetailScreen.enteredMdtRoom" />
  ) : (
    <PrimaryButton tx={tx} onPress={onPress} />
  );
};
