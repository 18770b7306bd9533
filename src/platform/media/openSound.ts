import { audioRoute } from './audioRoute';

type Sound = { isLoud: boolean };

/** What is open now, the latest last: it says where the phone's sound comes out. */
let sounds: Sound[] = [];

const follow = () => {
  const latest = sounds.at(-1);
  const done = latest ? audioRoute.setSpeaker(latest.isLoud) : audioRoute.release();
  done.catch(() => {});
};

/** For a room or a call. Whoever closes last gives the phone's sound back. */
export const openSound = (isLoud: boolean) => {
  const sound: Sound = { isLoud };
  sounds.push(sound);
  follow();
  return {
    setLoud(loud: boolean) {
      sound.isLoud = loud;
      follow();
    },
    close() {
      sounds = sounds.filter((other) => other !== sound);
      follow();
    },
  };
};
