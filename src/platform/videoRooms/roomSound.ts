import { audioRoute } from '../media/audioRoute';

let rooms = 0;

/** Several rooms may be open at once: the last one gives the phone's sound back. */
export const roomSound = {
  enter() {
    rooms += 1;
    roomSound.setSpeaker(true);
  },
  leave() {
    rooms -= 1;
    if (rooms === 0) audioRoute.release().catch(() => {});
  },
  setSpeaker: (on: boolean) => void audioRoute.setSpeaker(on).catch(() => {}),
};
