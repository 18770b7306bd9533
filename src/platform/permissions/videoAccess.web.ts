import { showAlert } from '../../utils/showAlert';
import { openDevices } from './openDevices';

export const videoAccess = {
  async request() {
    const both = await openDevices({ audio: true, video: true });
    if (both === 'granted') return { camera: both, microphone: both };
    // One that is missing makes a browser refuse the other too.
    return {
      camera: await openDevices({ video: true }),
      microphone: await openDevices({ audio: true }),
    };
  },
  /** No page can open the browser's settings. */
  openSettings: () => showAlert('utils.allowInBrowser'),
};
