import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import type { Id } from '../../../api/records/values';
import { navigationRef } from '../../../navigation/navigationService';
import { type OwnScreen, useOwnScreen } from '../../../navigation/useOwnScreen';
import { phoneSystem } from '../../../platform/phone/phoneSystem';
import { secretStorage } from '../../../platform/secrets/secretStorage';
import { Constant } from '../../../utils/Constant';
import { JsonString } from '../../../utils/text';

/** A video room and the token that lets the doctor in. */
export type VideoConferenceRoom = {
  room_token: string;
  room_id: string;
  role: string;
  circleId: Id;
  circleName: string;
  /** A full address */
  logo?: string;
};

const KEY = Constant.VIDEO_CONFERENCE_ROOM;
const ROUTE = 'oneHundredMs';

type Routes = { routes: { name: string; state?: unknown }[] };

const isIn = (state: unknown): boolean =>
  !!(state as Routes | undefined)?.routes.some(
    (route) => route.name === ROUTE || isIn(route.state),
  );

const takeRoom = async () => {
  const room = JsonString<VideoConferenceRoom>(await secretStorage.getItem(KEY));
  await secretStorage.removeItem(KEY);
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

/** Opens the video room. Once the doctor has left it, however he did, the token is gone. */
export const openRoom = async (room: VideoConferenceRoom, screen: OwnScreen) => {
  await secretStorage.setItem(KEY, JSON.stringify(room));
  screen.navigate(ROUTE, { room_id: room.room_id });
  const stop = navigationRef.addListener('state', () => {
    if (isIn(navigationRef.getRootState())) return;
    stop();
    phoneSystem.lockPortrait();
    void secretStorage.removeItem(KEY);
  });
};
