import type { AudioPlayer } from 'expo-audio';
import InCallManager from 'react-native-incall-manager';
import { isSoundOpen } from '../media/openSound';
import { callSoundFiles } from './callSoundFiles';

let player: AudioPlayer | undefined;
let wanted: keyof typeof callSoundFiles | undefined;
let isRinging = false;

/** The sounds around a call, one at a time. The player is loaded with the first of them. */
export const callSounds = {
  /** Browsers want a tap first. */
  prepare() {},
  async play(name: keyof typeof callSoundFiles) {
    callSounds.stop();
    wanted = name;
    // As loudly as the phone is set to ring, or not at all. It would take the sound from a room.
    if (name === 'ringtone' && !isSoundOpen()) {
      isRinging = true;
      InCallManager.startRingtone('_DEFAULT_', 0, 'default', 0);
      return;
    }
    const { createAudioPlayer } = await import('expo-audio');
    if (wanted !== name) return;
    if (player) player.replace(callSoundFiles[name]);
    else {
      player = createAudioPlayer(callSoundFiles[name], { keepAudioSessionActive: true });
      player.addListener('playbackStatusUpdate', ({ didJustFinish }) => {
        if (didJustFinish && wanted === 'end') callSounds.stop();
      });
    }
    player.loop = name !== 'end';
    player.play();
  },
  stop() {
    wanted = undefined;
    if (isRinging) InCallManager.stopRingtone();
    isRinging = false;
    player?.pause();
    // With its last player, an iPhone also silences the call or the room that is open.
    if (isSoundOpen()) return;
    player?.remove();
    player = undefined;
  },
};
