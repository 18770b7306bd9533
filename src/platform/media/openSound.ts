import { audioRoute } from './audioRoute';
import { showLiveNotice } from './liveNotice';

export type Sound = {
  /** Held at the ear at first, while a room speaks into the room */
  isCall: boolean;
  /** As the doctor has chosen, even with a headset on */
  isLoud?: boolean;
};

/** What is open now, the latest last. */
let sounds: Sound[] = [];

/** Rooms are silent during a call, so it alone says where the phone's sound comes out. */
const heard = () => sounds.findLast(({ isCall }) => isCall) ?? sounds.at(-1);

const follow = () => {
  const sound = heard();
  if (sound) audioRoute.open(sound);
  else audioRoute.release();
  showLiveNotice(!!sound);
};

/** For a room or a call. Whoever closes last gives the phone's sound back. */
export const openSound = (kind: 'room' | 'call') => {
  const sound: Sound = { isCall: kind === 'call' };
  sounds.push(sound);
  follow();
  return {
    setLoud(isLoud: boolean) {
      sound.isLoud = isLoud;
      follow();
    },
    close() {
      sounds = sounds.filter((other) => other !== sound);
      follow();
    },
  };
};

/** For what is heard now. */
export const setLoud = (isLoud: boolean) => {
  const sound = heard();
  if (!sound) return;
  sound.isLoud = isLoud;
  follow();
};
