import { joinable } from '../../utils/joinable';
import { openDevices } from './openDevices';

const known = async () => {
  try {
    return (await navigator.permissions.query({ name: 'microphone' })).state;
  } catch {
    // Some browsers tell nothing before they have asked.
    return 'prompt';
  }
};

const askForMicrophone = joinable(() => openDevices({ audio: true }));

/** What a browser has to allow for a call: the microphone alone. */
export const callAccess: typeof import('./callAccess').callAccess = {
  async microphone(mayAsk = true) {
    const state = await known();
    if (state === 'granted') return 'granted';
    if (state === 'denied') return 'blocked';
    return mayAsk ? askForMicrophone() : 'denied';
  },
  phone: async () => 'unavailable',
  isOverlayPermissionGranted: async () => true,
  requestPermissionOverlay() {},
};
