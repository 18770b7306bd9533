import { NativeModules } from 'react-native';
import InCallManager from 'react-native-incall-manager';
import { RTCAudioSession } from 'react-native-webrtc';
import { isIOS } from '../../utils/platform';
import type { Sound, SoundOutput } from './openSound';

/** With `null` a headset goes first, then what the kind of talk is usually heard from. */
const force = InCallManager.setForceSpeakerphoneOn as (isLoud: boolean | null) => void;

/** What the package can't do without its patch */
const tune = ({ isMusic, mode }: Pick<Sound, 'isMusic' | 'mode'>) => {
  const { InCallManager: phone } = NativeModules;
  if (isIOS()) phone.setMusicMode(!!isMusic);
  else phone.setAudioMode(mode);
};

type Outputs = { all: SoundOutput[]; current?: SoundOutput };

let opened: 'audio' | 'video' | undefined;

/** Where the sound of a call or a room comes out. The screen stays on, and dark at the ear. */
export const audioRoute = {
  hasEarpiece: true,
  open({ isCall, isLoud, headset, isMusic, mode }: Sound) {
    // An iPhone that changes the kind while somebody speaks loses his sound.
    const kind = isCall && !isIOS() ? 'audio' : 'video';
    if (opened !== kind) {
      if (opened) InCallManager.stop();
      InCallManager.start({ media: kind });
      opened = kind;
    }
    // What is quiet on Android is the earpiece even with a headset on.
    const quiet = isIOS() ? false : null;
    if (headset) void InCallManager.chooseAudioRoute(headset);
    else if (isCall) force(isLoud ? true : quiet);
    else force(isLoud ?? null);
    if (isIOS() ? isMusic !== undefined : mode !== undefined) tune({ isMusic, mode });
  },
  /** Only Android tells of headsets: an iPhone uses the one that is plugged in. */
  async findOutputs(): Promise<Outputs> {
    if (isIOS()) return { all: ['SPEAKER_PHONE', 'EARPIECE'] };
    // No output has this name: nothing changes, and the answer tells of all.
    const state = await InCallManager.chooseAudioRoute('');
    return {
      all: JSON.parse(state.availableAudioDeviceList),
      current: state.selectedAudioDevice || undefined,
    };
  },
  /** Back to how all other sounds of the app come out. */
  release() {
    if (opened) InCallManager.stop();
    opened = undefined;
  },
  /** iOS lends the sound to a call from its own call screen, and takes it back. */
  activate: () => RTCAudioSession.audioSessionDidActivate(),
  deactivate: () => RTCAudioSession.audioSessionDidDeactivate(),
};
