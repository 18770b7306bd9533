import type { Access } from './callAccess';

/** A browser tells what it allows only by opening the devices. */
export const openDevices = async (constraints: MediaStreamConstraints): Promise<Access> => {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(constraints);
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch (failure) {
    return (failure as DOMException).name === 'NotAllowedError' ? 'blocked' : 'unavailable';
  }
};
