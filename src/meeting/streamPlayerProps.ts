import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type StreamPlayerRef = { openFullScreen: () => void };

export type StreamPlayerProps = {
  /** A playlist that goes on growing */
  url: string;
  /** Whether there is something to see, if need be after a tap. */
  onReadyChange?: (isReady: boolean) => void;
  playerRef?: Ref<StreamPlayerRef>;
  style?: StyleProp<ViewStyle>;
};
