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
 * The room that the doctor is entering, for the screen that shows it, which closes when there is none.
 * Its token is kept no longer. Who comes anew to a room that he was out of has another token.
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
