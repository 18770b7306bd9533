/*
 * Connects the store's `meetInfo` and the doctor's session to `useRoom`, which does the entering.
 * Name, metadata and device choices are handed over as the entry, and the pass comes from
 * `askForToken`.
 */
import { useDoctor } from '../session/useDoctor';
import { useSession } from '../session/useSession';
import { updateDataMeet } from '../store/actions';
import { closedMeeting } from '../store/closedMeeting';
import { store, useAppSelector } from '../store/store';
import type { RoomGuard } from './RoomGuard';
import { useRoom } from './useRoom';

type Options = {
  askForToken: (userID: number) => Promise<{ token?: string }>;
  /** Where a token is good for many rooms */
  roomName?: string;
  guard: RoomGuard;
};

/** The doctor's stay in the meeting of `meetInfo` */
export const useMeetingStay = ({ askForToken, roomName, guard }: Options) => {
  const { userID = 0 } = useSession() ?? {};
  const { name = '', user } = useDoctor();
  const info = useAppSelector((state) => state.meetReducer.meetInfo);
  const stay = useRoom({
    // Runs for each attempt, so `joinAgain` asks for a new token. Without one, `useRoom` ends in
    // the trouble `refused`.
    findPass: async () => (await askForToken(userID)).token,
    guard,
    roomName,
    name,
    metadata: JSON.stringify({ userID, avatar: user.avatar ?? '', isHandRaised: false }),
    isAudioEnabled: !!info.isAudioEnabled,
    isVideoEnabled: !!info.isVideoEnabled,
  });

  const leave = () => {
    stay.leave();
    store.dispatch(updateDataMeet(closedMeeting));
  };
  // `leave` must follow the spread, or the one from `useRoom` would win and `meetInfo` would stay
  // as it was.
  return { ...stay, leave, room: info.roomDetail };
};
