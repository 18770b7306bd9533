/*
 * Connects the room id in the store with useMeetingStay, giving it a function that requests a
 * presenter's token for a user.
 */
import { backEnd } from '../../../api/backEnd';
import { useMeetingStay } from '../../../meeting/useMeetingStay';
import { useAppSelector } from '../../../store/store';

/** The doctor's stay in a plain meeting. */
export const useMeeting = () => {
  const room_id = useAppSelector((state) => state.meetReducer.meetInfo.room100ms_id) ?? '';
  return useMeetingStay((user_id) =>
    backEnd().postTokenLiveCircle({ user_id, room_id, role: 'presenter' }),
  );
};
