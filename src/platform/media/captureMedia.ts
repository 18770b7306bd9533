import { freeTrack, mediaDevices } from './webrtc';

/** Camera and microphone, or nothing where there are none or the user refuses them. */
export const captureMedia = async (constraints: MediaStreamConstraints) => {
  try {
    return await mediaDevices?.getUserMedia(constraints);
  } catch {
    return undefined;
  }
};

/** Gives the devices back: the recording light goes out. */
export const releaseMedia = (stream?: MediaStream) => {
  for (const track of stream?.getTracks() ?? []) freeTrack(track);
};
