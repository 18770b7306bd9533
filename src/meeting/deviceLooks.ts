import { Images } from '../Image/Images';

/** What the buttons for the doctor's own devices are called, and their pictures */
export const deviceLooks = {
  video: { tx: 'CallScreen2.camera', on: Images.CAMERA, off: Images.NO_CAMERA },
  audio: { tx: 'CallScreen2.micro', on: Images.UNMUTE, off: Images.MUTE },
} as const;
