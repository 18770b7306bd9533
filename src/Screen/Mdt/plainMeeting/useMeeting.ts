/*
 * Ties the shared stay to a plain meeting's token request: the stay passes in the user id, the
 * store holds the room id, and the role is fixed.
 */
import { backEnd } from '../../../api/backEnd';
import type { RoomGuard } from '../../../meeting/RoomGuard';
import { useMeetingStay } from '../../../meeting/useMeetingStay';
import { useAppSelector } from '../../../store/store';

/** The doctor's stay in a plain meeting. */
export const useMeeting = (guard: RoomGuard) => {
  const room_id = useAppSelector((state) => state.meetReducer.meetInfo.room100ms_id) ?? '';
  return useMeetingStay({
    askForToken: (user_id) =>
      backEnd().postTokenLiveCircle({ user_id, room_id, role: 'presenter' }),
    guard,
  });
};
