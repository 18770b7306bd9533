import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { secretStorage } from '../../../platform/secrets/secretStorage';
import { Constant } from '../../../utils/Constant';
import { JsonString } from '../../../utils/text';
import type { VideoConferenceRoom } from './openRoom';

const takeRoom = async () => {
  const room = JsonString<VideoConferenceRoom>(
    await secretStorage.getItem(Constant.VIDEO_CONFERENCE_ROOM),
  );
  await secretStorage.removeItem(Constant.VIDEO_CONFERENCE_ROOM);
  return room;
};

/**
 * The room that `openRoom` has stored for this screen; the screen closes if there is none. The
 * stored copy, which contains the token, is deleted at once. When the doctor comes back to the
 * screen, a newly stored room with a new token replaces this one.
 */
export const useTakenRoom = () => {
  const [room, setRoom] = useState<VideoConferenceRoom>();
  const hasRoom = useRef(false);
  const screen = useOwnScreen();
  useFocusEffect(
    useCallback(() => {
      const show = (found?: VideoConferenceRoom | null) => {
        if (found) setRoom(found);
        else if (!hasRoom.current) screen.goBack();
        hasRoom.current ||= !!found;
      };
      takeRoom().then(show, () => show());
    }, [screen]),
  );
  return room;
};
