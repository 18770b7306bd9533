/*
 * Gives the app players and recorders whose methods do nothing and whose state stays as it began,
 * so `playing` is false even after `play`. The classes are made inside `players`, one set for each
 * call. Only the microphone's permission follows the phone, through `phone.asked`.
 */
import { SharedObject } from './Emitter.ts';
import { ask, granted } from './permissions.ts';
import type { NativeHost } from './records.ts';

/** `expo-audio` and `expo-video`: everything lasts a second, and nobody hears or sees it. */
export const players = ({ phone }: NativeHost) => {
  // Their packages change these classes, so each app has its own.
  class Player extends SharedObject {
    currentTime = 0;
    duration = 1;
    playing = false;
    play() {}
    pause() {}
    replace() {}
  }
  class AudioPlayer extends Player {
    isLoaded = true;
    currentStatus = {};
    remove() {}
    async seekTo() {}
  }
  class VideoPlayer extends Player {
    status = 'readyToPlay';
    async replaceAsync() {}
    seekBy() {}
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
  return {
    ExpoAudio: {
      AudioPlayer,
      AudioRecorder,
      setAudioModeAsync: async () => {},
      // Counts as granted from the moment the question is put, since `ask` notes it before it
      // waits.
      getRecordingPermissionsAsync: async () => ({
        granted: phone.asked.includes('microphone'),
        canAskAgain: true,
      }),
      async requestRecordingPermissionsAsync() {
        // The answer comes only after the doctor has had time to read.
        await ask(phone, 'microphone');
        return granted();
      },
    },
    ExpoVideo: { VideoPlayer },
  };
};
