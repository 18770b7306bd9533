/*
 * Offers a button into a room, or a disabled one with its own label as long as the store holds a
 * room with an id, whichever room that is.
 */
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import type { TextKey } from '../../../../i18n/textKey';
import { useAppSelector } from '../../../../store/store';

/** Enters a room. Disabled while the doctor is in another meeting. */
export const EnterButton = ({ tx, onPress }: { tx: TextKey; onPress: () => void }) => {
  const isInMeeting = useAppSelector((state) => !!state.meetReducer.meetInfo.roomDetail?.id);
  return isInMeeting ? (
    <PrimaryButton disabled tx="DisciplinaryDetailScreen.enteredMdtRoom" />
  ) : (
    <PrimaryButton tx={tx} onPress={onPress} />
  );
};
