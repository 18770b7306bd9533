import type { AudioPlayer } from 'expo-audio';
import { isSoundOpen } from '../media/openSound';

const sources = {
  /** Heard while the other phone rings. */
  dialing: require('./sounds/dialing.mp3'),
  ringtone: require('../../../assets/ringtone.mp3'),
  end: require('./sounds/end_call.mp3'),
} as const;

let player: AudioPlayer | undefined;
let wanted: keyof typeof sources | undefined;

/** The sounds around a call, one at a time. The player is loaded with the first of them. */
export const callSounds = {
  async play(name: keyof typeof sources) {
    callSounds.stop();
    wanted = name;
    const { createAudioPlayer } = await import('expo-audio');
    if (wanted !== name) return;
    if (player) player.replace(sources[name]);
    else {
      player = createAudioPlayer(sources[name], { keepAudioSessionActive: true });
      player.addListener('playbackStatusUpdate', ({ didJustFinish }) => {
        if (didJustFinish && wanted === 'end') callSounds.stop();
      });
    }
    player.loop = name !== 'end';
    player.play();
  },
  stop() {
    wanted = undefined;
    player?.pause();
    // With its last player, an iPhone also silences the call or the room that is open.
    if (isSoundOpen()) return;
    player?.remove();
    player = undefined;
  },
};
