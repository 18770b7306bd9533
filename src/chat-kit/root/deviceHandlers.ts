/*
 * Registers the phone's side of the kit's native features as a side effect of being imported.
 * Short handlers are written here, the others come from `./device`, and the players are loaded
 * only when they are first drawn.
 */
import { setStringAsync } from 'expo-clipboard';
import { getDocumentAsync } from 'expo-document-picker';
import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';
import { lazy } from 'react';
import { compressImage } from './device/compressImage';
import { passingFiles } from './device/passingFiles';
import { photoLibrary } from './device/photoLibrary';
import { takePhoto } from './device/takePhoto';
import { type NativeHandlers, registerNativeHandlers } from './nativeHandlers';

const pickDocument: NativeHandlers['pickDocument'] = async ({ maxNumberOfFiles }) => {
  const { canceled, assets } = await getDocumentAsync({
    multiple: maxNumberOfFiles > 1,
    base64: false,
  });
  // The picker is told only whether several files may be chosen, not how many: with a limit of 3,
  // five chosen files are cut to the first three.
  return { cancelled: canceled, assets: assets?.slice(0, maxNumberOfFiles) };
};

const impacts = {
  impactLight: ImpactFeedbackStyle.Light,
  impactMedium: ImpactFeedbackStyle.Medium,
};

// Imported by the conversation, not by the root: the app starts without all this.
registerNativeHandlers({
  ...photoLibrary,
  ...passingFiles,
  compressImage,
  takePhoto,
  pickDocument,
  setClipboardString: (text) => void setStringAsync(text),
  // A failed vibration is ignored rather than left as an unhandled rejection.
  triggerHaptic: (method) => void impactAsync(impacts[method]).catch(() => {}),
  Sound: {
    Player: lazy(() =>
      import('./device/Player').then(({ SoundPlayer }) => ({ default: SoundPlayer })),
    ),
  },
  Video: lazy(() =>
    import('./device/Player').then(({ VideoPlayer }) => ({ default: VideoPlayer })),
  ),
});
