import { AppState } from 'react-native';
import type { RoomClient } from './RoomClient';

/** Off while the app isn't in front, and on again as it was. Returns a function that ends it. */
export const restCameraInBackground = (room: RoomClient) => {
  let isResting = false;
  const watch = AppState.addEventListener('change', (state) => {
    if (state === 'background' && room.localPeer?.videoTrack?.isMuted === false) {
      isResting = true;
      room.setMuted('video', true);
    } else if (state === 'active' && isResting) {
      isResting = false;
      room.setMuted('video', false);
    }
  });
  return () => watch.remove();
};
