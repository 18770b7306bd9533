import { getDocumentAsync } from 'expo-document-picker';
import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';
import { useEffect } from 'react';
import { lazyPart } from '../../Components/frame/lazyPart';
import { copyText } from '../../utils/copyText';
import { openOverApp } from '../../utils/layers';
import { compressImage } from './device/compressImage';
import { lengthOf } from './device/lengthOf';
import { photoLibrary } from './device/photoLibrary';
import { prepareFile } from './device/prepareFile';
import { shareHandlers } from './device/shareHandlers';
import { takePhoto } from './device/takePhoto';
import {
  type NativeHandlers,
  type PickedFile,
  type PlayerProps,
  registerNativeHandlers,
} from './nativeHandlers';

/**
 * Only sound and film are measured; a file without a type passes unchanged.
 */
const withLength = async (file: PickedFile): Promise<PickedFile> =>
  /^(audio|video)\//.test(file.mimeType ?? '')
    ? { ...file, duration: await lengthOf(file.uri) }
    : file;

const pickDocument: NativeHandlers['pickDocument'] = async ({ maxNumberOfFiles }) => {
  const { canceled, assets } = await openOverApp(() =>
    getDocumentAsync({ multiple: maxNumberOfFiles > 1, base64: false }),
  );
  // Cancelling brings no assets, which becomes an empty list. The files keep the order in which
  // they were chosen, though their lengths are read side by side.
  return { cancelled: canceled, assets: await Promise.all((assets ?? []).map(withLength)) };
};

const impacts = {
  impactLight: ImpactFeedbackStyle.Light,
  impactMedium: ImpactFeedbackStyle.Medium,
};

/** To who wants to hear or see something, it's the same whether the player is missing or the file. */
const FailedPlayer = ({ onError }: PlayerProps) => {
  // Told from an effect, as a parent's state must not change during drawing.
  useEffect(() => onError?.(), [onError]);
  return null;
};

/**
 * Both players come from one module, which is evaluated once however often it is asked for.
 */
const loadPlayers = () => import('./device/Player');

export const SoundPlayer = lazyPart(
  async () => ({ default: (await loadPlayers()).SoundPlayer }),
  FailedPlayer,
);
export const VideoPlayer = lazyPart(
  async () => ({ default: (await loadPlayers()).VideoPlayer }),
  FailedPlayer,
);

// Imported by the conversation, not by the root: the app starts without all this.
registerNativeHandlers({
  ...photoLibrary,
  ...shareHandlers,
  compressImage,
  prepareFile,
  takePhoto,
  pickDocument,
  setClipboardString: (text) => void copyText(text),
  // A phone that can't vibrate must not cause an unhandled rejection.
  triggerHaptic: (method) => void impactAsync(impacts[method]).catch(() => {}),
  Sound: { Player: SoundPlayer },
  Video: VideoPlayer,
});
