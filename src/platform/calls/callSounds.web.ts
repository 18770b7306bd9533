import { callSoundFiles } from './callSoundFiles';

/** All sounds share it, so that one tap is enough for them. */
const element = new Audio();
let isWanted = false;

element.onended = () => {
  isWanted = false;
};

const start = () => void element.play().catch(() => {});

const onTap = () => (isWanted ? start() : element.load());

/** The sounds around a call, one at a time */
export const callSounds = {
  /**
   * Safari plays only what follows a tap at once, which a call that comes in doesn't. But an element
   * that a tap has loaded may play at any time.
   */
  prepare: () => addEventListener('click', onTap, { capture: true, once: true }),
  play(name: keyof typeof callSoundFiles) {
    isWanted = true;
    element.src = callSoundFiles[name];
    element.loop = name !== 'end';
    start();
  },
  stop() {
    isWanted = false;
    element.pause();
  },
};
