import type { AudioPlayer } from 'expo-audio';

const sources = {
  /** Heard while the other phone rings. */
  dialing: require('./sounds/dialing.mp3'),
  ringtone: require('./sounds/ringtone.mp3'),
  end: require('./sounds/end_call.mp3'),
} as const;

let playing: AudioPlayer | undefined;
let wanted: keyof typeof sources | undefined;

/** The sounds around a call, one at a time. The player is loaded with the first of them. */
export const callSounds = {
  async play(name: keyof typeof sources, isLooping = name !== 'end') {
    callSounds.stop();
    wanted = name;
    const { createAudioPlayer } = await import('expo-audio');
    if (wanted !== name || playing) return;
    playing = createAudioPlayer(sources[name]);
    playing.loop = isLooping;
    playing.play();
  },
  stop() {
    wanted = undefined;
    playing?.pause();
    playing?.remove();
    playing = undefined;
  },
};
