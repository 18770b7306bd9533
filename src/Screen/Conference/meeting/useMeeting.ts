/*
 * Joins two steps into one stay: a query fetches the token, and `useRoomTiles` receives its
 * options once that token is there. The result carries the tiles, the token query and the room
 * together, so the screen can show a failed token and ask again with `refetch`.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { backEnd } from '../../../api/backEnd';
import { closedMeeting } from '../../../meeting/closedMeeting';
import { useRoomTiles } from '../../../meeting/useRoomTiles';
import { useSession } from '../../../session/useSession';
import { updateDataMeet } from '../../../store/actions';
import { store, useAppSelector } from '../../../store/store';

/** The way in is asked for anew with each meeting and kept nowhere. */
const useToken = (userId: number, roomId: string) =>
  useQuery({
    queryKey: ['meeting_token', userId, roomId],
    queryFn: async () => {
      const body = { user_id: userId, room_id: roomId, role: 'presenter' };
      const { token } = await backEnd().postTokenLiveCircle(body);
      // An answer without a token counts as a failure, so it reaches the screen as `token.error`;
      // with `retry` off it does so at once.
      if (!token) throw new Error('No way into the meeting');
      return token;
    },
    gcTime: 0,
    retry: false,
    refetchOnReconnect: false,
    refetchOnWindowFocus: false,
  });

/** The doctor's stay in the meeting of `meetInfo`. */
export const useMeeting = () => {
  const session = useSession();
  // Followed live for the ids and the room, whereas the `useState` below keeps the first value for
  // sound and picture.
  const info = useAppSelector((state) => state.meetReducer.meetInfo);
  // What he chose before he came in counts for the whole stay.
  const [{ isAudioEnabled, isVideoEnabled }] = useState(info);
  const { userID = 0, name = '', avatar } = session ?? {};
  const token = useToken(userID, info.room100ms_id ?? '');
  const tiles = useRoomTiles(
    token.data
      ? {
          pass: token.data,
          name,
          metadata: JSON.stringify({ userID, avatar: avatar ?? '', isHandRaised: false }),
          isAudioMuted: !isAudioEnabled,
          isVideoMuted: !isVideoEnabled,
        }
      : undefined,
  );

  // Leaves the room before the store is overwritten with `closedMeeting`, which `MeetOverlay`
  // reads to decide whether to draw the meeting.
  const leave = () => {
    tiles.leaveRoom();
    store.dispatch(updateDataMeet(closedMeeting));
  };
  return { ...tiles, token, leave, room: info.roomDetail };
};
