import { useQuery } from '@tanstack/react-query';
import { useSession } from '../session/useSession';
import { updateDataMeet } from '../store/actions';
import { store, useAppSelector } from '../store/store';
import { closedMeeting } from './closedMeeting';
import { useRoomTiles } from './useRoomTiles';

/**
 * The doctor's stay in the meeting of `meetInfo`. The way in is asked for anew with each meeting and
 * kept nowhere; one that is good for many rooms needs the name of this one.
 */
export const useMeetingStay = (
  askForToken: (userID: number) => Promise<{ token?: string }>,
  roomName?: string,
) => {
  const { userID = 0, name = '', avatar } = useSession() ?? {};
  const info = useAppSelector((state) => state.meetReducer.meetInfo);
  const token = useQuery({
    queryKey: ['meeting_token', userID, !!info.is_meeting, info.roomDetail?.id],
    queryFn: async () => {
      const answer = await askForToken(userID);
      if (!answer.token) throw new Error('No way into the meeting');
      return answer.token;
    },
    gcTime: 0,
    retry: false,
    refetchOnReconnect: false,
    refetchOnWindowFocus: false,
  });
  const tiles = useRoomTiles(
    token.data
      ? {
          pass: token.data,
          roomName,
          name,
          metadata: JSON.stringify({ userID, avatar: avatar ?? '', isHandRaised: false }),
          isAudioMuted: !info.isAudioEnabled,
          isVideoMuted: !info.isVideoEnabled,
        }
      : undefined,
  );

  const leave = () => {
    tiles.leaveRoom();
    store.dispatch(updateDataMeet(closedMeeting));
  };
  return { ...tiles, token, leave, room: info.roomDetail };
};

export type MeetingStay = ReturnType<typeof useMeetingStay>;
