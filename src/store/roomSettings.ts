import { Platform } from 'react-native';
import { create } from 'zustand';
import type { Tuning } from '../platform/videoRooms/records';

/** Width by height, as a stream can be shown */
export const SUPPORTED_ASPECT_RATIOS = [
  { id: '16:9', value: 16 / 9 },
  { id: '9:16', value: 9 / 16 },
  { id: '1:1', value: 1 },
  { id: '4:3', value: 4 / 3 },
  { id: '3:4', value: 3 / 4 },
] as const;

type AspectRatio = (typeof SUPPORTED_ASPECT_RATIOS)[number];

const initial = {
  /** How the doctor comes into a room */
  isAudioEnabled: false,
  isVideoEnabled: false,
  skipPreview: false,
  mirrorCamera: true,
  /** Small tiles get small pictures. */
  autoSimulcast: true,
  /** Only iPhones: sound isn't cleaned as a voice is, and comes with that of a shared screen. */
  musicMode: false,
  audioMixer: false,
  /** Only Androids */
  softwareDecoder: true,
  autoResize: false,
  /** How the pictures and sounds of a room travel */
  showStats: false,
  /** The same of a stream */
  showHLSStats: false,
  enableHLSPlayerControls: true,
  showCustomHLSPlayerControls: false,
  hlsAspectRatio: SUPPORTED_ASPECT_RATIOS[0] as AspectRatio,
};

/** For all video rooms of conferences, until the doctor signs out or the app ends */
export const useRoomSettings = create(() => initial);

export const tuningOf = (settings: typeof initial): Tuning => ({
  isDecodedInSoftware: settings.softwareDecoder,
  ...(Platform.OS === 'ios' && { isMusic: settings.musicMode, isMixed: settings.audioMixer }),
  ...(Platform.OS === 'android' && { isResized: settings.autoResize }),
});

export const resetRoomSettings = () => useRoomSettings.setState(initial);
