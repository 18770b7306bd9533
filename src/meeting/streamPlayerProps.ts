import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Milliseconds until a stream that broke off is asked for again */
export const STREAM_PAUSE = 3000;

/** How the stream comes in. Each platform knows only a part of it. */
export type StreamFigures = {
  /** Bits a second, as all bitrates here */
  bandwidthEstimate?: number;
  totalBytesLoaded?: number;
  /** Milliseconds, as all durations here */
  bufferedDuration?: number;
  distanceFromLive?: number;
  droppedFrameCount?: number;
  averageBitrate?: number;
  videoHeight?: number;
  videoWidth?: number;
};

export type StreamPlayerRef = {
  openFullScreen: () => void;
  /** With what is filmed now */
  startAnew: () => void;
  stop: () => void;
  pause: () => void;
  resume: () => void;
  /** Backwards when negative */
  seekBy: (seconds: number) => void;
  /** From 0 to 1 */
  setVolume: (volume: number) => void;
  readFigures: () => StreamFigures;
};

export type StreamPlayerProps = {
  /** A playlist that goes on growing */
  url: string;
  /** The platform's own controls for videos */
  hasControls?: boolean;
  /** Whether there is something to see, if need be after a tap. */
  onReadyChange?: (isReady: boolean) => void;
  playerRef?: Ref<StreamPlayerRef>;
  style?: StyleProp<ViewStyle>;
};
