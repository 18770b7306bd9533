/*
 * Draws a bar filled up to `progress` and, given `onSeek`, a thumb that can be dragged. During a
 * drag the finger's place is kept here and hides the incoming `progress`; the owner learns the
 * chosen place only on release. Without `onSeek` no touch handlers are attached.
 */
import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { colors } from '../base/theme';

type Props = {
  width: number;
  /** From 0 to 1 */
  progress: number;
  label: string;
  /** Called with the place, from 0 to 1, that the doctor has chosen. Without it he can't. */
  onSeek?: (progress: number) => void;
  onSeekStart?: () => void;
};

/** How far something has been played */
export const ProgressControl = ({ width, progress, label, onSeek, onSeekStart }: Props) => {
  const start = useRef({ pageX: 0, place: 0 });
  const [dragged, setDragged] = useState<number>();
  const shown = dragged ?? progress;

  // Measures from where the touch began: on a bar 200 wide, a touch at 50 starts at 0.25, and
  // moving 60 to the right gives 0.55. Beyond the ends it stays at 0 or 1.
  const placeOf = ({ nativeEvent: { pageX } }: GestureResponderEvent) => {
    const place = start.current.place + (pageX - start.current.pageX) / width;
    return Math.min(Math.max(place, 0), 1);
  };
  const grip = onSeek && {
    onStartShouldSetResponder: () => true,
    // Refuses when a surrounding view, such as a scrolling list, asks to take over the drag.
    onResponderTerminationRequest: () => false,
    onResponderGrant: (event: GestureResponderEvent) => {
      const { pageX, locationX } = event.nativeEvent;
      start.current = { pageX, place: locationX / width };
      onSeekStart?.();
      setDragged(placeOf(event));
    },
    onResponderMove: (event: GestureResponderEvent) => setDragged(placeOf(event)),
    onResponderRelease: (event: GestureResponderEvent) => {
      setDragged(undefined);
      onSeek(placeOf(event));
    },
    // A drag that is taken away seeks nothing, and the bar shows `progress` again.
    onResponderTerminate: () => setDragged(undefined),
  };
  return (
    <View
      role={onSeek ? 'slider' : 'progressbar'}
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(shown * 100)}
      style={[styles.control, { width }]}
      {...grip}
    >
      <View style={[styles.track, { backgroundColor: colors.grey }]}>
        <View
          style={[
            styles.track,
            { backgroundColor: colors.accent_blue, width: `${Math.min(shown, 1) * 100}%` },
          ]}
        />
      </View>
      {onSeek ? (
        <View
          style={[styles.thumb, { backgroundColor: colors.white, left: shown * width - 2.5 }]}
        />
      ) : null}
    </View>
  );
};

/**
 * Track and thumb ignore touches so that `locationX` is measured from the control's own left edge.
 */
const styles = StyleSheet.create({
  control: { height: 32, justifyContent: 'center' },
  track: { borderRadius: 1, height: 2, pointerEvents: 'none' },
  thumb: {
    borderRadius: 5,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.4)',
    height: 20,
    pointerEvents: 'none',
    position: 'absolute',
    width: 5,
  },
});
