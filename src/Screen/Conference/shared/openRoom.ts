import type { Id } from '../../../api/records/values';
import type { OwnScreen } from '../../../navigation/useOwnScreen';
import { whenClosed } from '../../../navigation/whenClosed';
import { phoneSystem } from '../../../platform/phone/phoneSystem';
import { secretStorage } from '../../../platform/secrets/secretStorage';
import { Constant } from '../../../utils/Constant';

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

/**
 * Opens the video room. The stored token is deleted once the screen has closed, however the doctor
 * has left it.
 */
export const openRoom = async (room: VideoConferenceRoom, { navigate }: OwnScreen) => {
  await secretStorage.setItem(Constant.VIDEO_CONFERENCE_ROOM, JSON.stringify(room));
  navigate('oneHundredMs', { room_id: room.room_id });
  whenClosed('oneHundredMs', () => {
    phoneSystem.lockPortrait();
    void secretStorage.removeItem(Constant.VIDEO_CONFERENCE_ROOM);
  });
};
