import { setAudioModeAsync } from 'expo-audio';
import { RTCAudioSession } from 'react-native-webrtc';

/** Where the sound of a call comes out. */
export const audioRoute = {
  hasEarpiece: true,
  /** Off means the earpiece, where every call begins. */
  setSpeaker: (on: boolean) =>
    setAudioModeAsync({
      allowsRecording: true,
      playsInSilentMode: true,
      shouldRouteThroughEarpiece: !on,
    }),
  /** Back to how all other sounds of the app come out. */
  release: () => setAudioModeAsync({ allowsRecording: false, shouldRouteThroughEarpiece: false }),
  /** iOS lends the sound to a call from its own call screen, and takes it back. */
  activate: () => RTCAudioSession.audioSessionDidActivate(),
  deactivate: () => RTCAudioSession.audioSessionDidDeactivate(),
};
