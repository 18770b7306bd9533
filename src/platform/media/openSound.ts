import { audioRoute } from './audioRoute';
import { showLiveNotice } from './liveNotice';
import { shownByPhone } from './shownByPhone';

/** Where a phone's sound can come out, as Android names it */
export type SoundOutput = 'SPEAKER_PHONE' | 'EARPIECE' | 'WIRED_HEADSET' | 'BLUETOOTH';

export type Sound = {
  /** A call starts on the earpiece, a video room on the loudspeaker. */
  isCall: boolean;
  /** The doctor has chosen the loudspeaker, or the earpiece, even if a headset is connected. */
  isLoud?: boolean;
  /** The headset that was chosen, if there are several; Android only */
  headset?: SoundOutput;
  /** Without noise suppression, for music; iPhones only */
  isMusic?: boolean;
  /** Android's own mode, by its number */
  mode?: number;
};

/** All open sounds, the latest last */
let sounds: Sound[] = [];

/** The sound that decides on the output: a call if there is one, since rooms are silent then. */
const heard = () => sounds.findLast(({ isCall }) => isCall) ?? sounds.at(-1);

export const isSoundOpen = () => sounds.length > 0;

const needsNotice = ({ isCall }: Sound) => !isCall || !shownByPhone.getState();

const followNotice = () => showLiveNotice(sounds.some(needsNotice));

// The phone may refuse to show a call, and then it needs our notification.
shownByPhone.subscribe(followNotice);

const follow = () => {
  const sound = heard();
  if (sound) audioRoute.open(sound);
  else audioRoute.release();
  followNotice();
};

/** Opens the phone's sound for a room or a call. It is released when the last one closes. */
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

/** Switches the current sound to the loudspeaker or back. */
export const setLoud = (isLoud: boolean) => {
  const sound = heard();
  if (!sound) return;
  sound.isLoud = isLoud;
  sound.headset = undefined;
  follow();
};
