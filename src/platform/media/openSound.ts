import { callsOnScreen } from '../calls/callsOnScreen';
import { audioRoute } from './audioRoute';
import { showLiveNotice } from './liveNotice';

/** Where a phone's sound can come out, as Android names it */
export type SoundOutput = 'SPEAKER_PHONE' | 'EARPIECE' | 'WIRED_HEADSET' | 'BLUETOOTH';

export type Sound = {
  /** Held at the ear at first, while a room speaks into the room */
  isCall: boolean;
  /** As the doctor has chosen, even with a headset on */
  isLoud?: boolean;
  /** The one that was chosen of several; Android only */
  headset?: SoundOutput;
  /** Not cleaned as a voice is; iPhones only */
  isMusic?: boolean;
  /** Android's own mode, by its number */
  mode?: number;
};

/** What is open now, the latest last. */
let sounds: Sound[] = [];

/** Rooms are silent during a call, so it alone says where the phone's sound comes out. */
const heard = () => sounds.findLast(({ isCall }) => isCall) ?? sounds.at(-1);

export const isSoundOpen = () => sounds.length > 0;

/** A call on the phone's own call screen has a notice already. */
const needsNotice = ({ isCall }: Sound) =>
  !isCall || !callsOnScreen.getState().some(({ isInApp, isOver }) => !isInApp && !isOver);

const followNotice = () => showLiveNotice(sounds.some(needsNotice));

// The phone may refuse a call that it was given.
callsOnScreen.subscribe(followNotice);

const follow = () => {
  const sound = heard();
  if (sound) audioRoute.open(sound);
  else audioRoute.release();
  followNotice();
};

/** For a room or a call. Whoever closes last gives the phone's sound back. */
export const openSound = (kind: 'room' | 'call') => {
  const sound: Sound = { isCall: kind === 'call' };
  sounds.push(sound);
  follow();
  return {
    setOutput(output: SoundOutput) {
      const isHeadset = output === 'WIRED_HEADSET' || output === 'BLUETOOTH';
      sound.isLoud = isHeadset ? undefined : output === 'SPEAKER_PHONE';
      sound.headset = isHeadset ? output : undefined;
      follow();
    },
    tune(changes: Pick<Sound, 'isMusic' | 'mode'>) {
      Object.assign(sound, changes);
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
  sound.headset = undefined;
  follow();
};
