import { showAlert } from '../../utils/showAlert';
import type { Access } from './callAccess';

const open = async (constraints: MediaStreamConstraints): Promise<Access> => {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(constraints);
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch (failure) {
    return (failure as DOMException).name === 'NotAllowedError' ? 'blocked' : 'unavailable';
  }
};

/** A browser tells what it allows only by opening the devices. */
export const videoAccess = {
  async request() {
    const both = await open({ audio: true, video: true });
    if (both === 'granted') return { camera: both, microphone: both };
    // One that is missing makes a browser refuse the other too.
    return { camera: await open({ video: true }), microphone: await open({ audio: true }) };
  },
  /** No page can open the browser's settings. */
  openSettings: () => showAlert('utils.allowInBrowser'),
};
