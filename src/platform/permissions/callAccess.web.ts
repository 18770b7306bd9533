import type { Access } from './callAccess';
import { openDevices } from './openDevices';

const known = async () => {
  try {
    return (await navigator.permissions.query({ name: 'microphone' })).state;
  } catch {
    // Some browsers tell nothing before they have asked.
    return 'prompt';
  }
};

let question: Promise<Access> | undefined;

/** What a browser has to allow for a call: the microphone alone. */
export const callAccess: typeof import('./callAccess').callAccess = {
  async microphone(mayAsk = true) {
    const state = await known();
    if (state === 'granted') return 'granted';
    if (state === 'denied') return 'blocked';
    if (!mayAsk) return 'denied';
    question ??= openDevices({ audio: true }).finally(() => {
      question = undefined;
    });
    return question;
  },
  phone: async () => 'unavailable',
  isOverlayPermissionGranted: async () => true,
  requestPermissionOverlay() {},
};
