import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import type { TextKey } from '../../../i18n/textKey';
import { updateDataMeet } from '../../../store/actions';
import { store, useAppSelector } from '../../../store/store';

type Props = {
  id: number;
  isMeeting?: boolean;
  /** Whether the room can be entered yet */
  isReady?: boolean;
  tx: TextKey;
  onPress: () => void;
};

/** Enters a room, or leads back to it. Disabled while the doctor is in another meeting. */
export const EnterButton = ({ id, isMeeting = false, isReady = true, tx, onPress }: Props) => {
  const { roomDetail, is_meeting } = useAppSelector((state) => state.meetReducer.meetInfo);
  if (!roomDetail?.id) return <PrimaryButton disabled={!isReady} tx={tx} onPress={onPress} />;
  // The rooms of case meetings and those of other meetings are numbered apart.
  return roomDetail.id === id && !!is_meeting === isMeeting ? (
    <PrimaryButton
      tx="Meeting.backToMeeting"
      onPress={() => store.dispatch(updateDataMeet({ isShrunk: false }))}
    />
  ) : (
    <PrimaryButton disabled tx="DisciplinaryDetailScreen.enteredMdtRoom" />
  );
};
