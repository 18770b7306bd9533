/*
 * Offers players and recorders that do nothing and keep their first state. The classes belong to
 * the module, so every call of `sounds` hands out the same two, unlike `players.ts`.
 */
import { SharedObject } from './Emitter.ts';

/** A sound of one second, which nobody hears */
class AudioPlayer extends SharedObject {
  currentTime = 0;
  duration = 1;
  playing = false;
  isLoaded = true;
  currentStatus = {};
  play() {}
  pause() {}
  remove() {}
  replace() {}
  async seekTo() {}
}

class AudioRecorder extends SharedObject {
  async prepareToRecordAsync() {}
  record() {}
  pause() {}
  async stop() {}
  getStatus() {
    return { isRecording: false, durationMillis: 0 };
  }
}

/** `expo-audio` */
export const sounds = () => ({
  ExpoAudio: { AudioPlayer, AudioRecorder, setAudioModeAsync: async () => {} },
});
