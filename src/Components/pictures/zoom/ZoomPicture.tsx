import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  GestureHandlerRootView,
  useExclusiveGestures,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { MOMENTUM } from '../../dialogs/isPulledAway';
import { Photo } from '../Photo';
import {
  CLOSE_UP,
  type Frame,
  isPulledDown,
  MAX_ZOOM,
  moveBy,
  type PictureView,
  pullOf,
  scaleOf,
  turnBy,
  WHOLE,
  zoomTo,
} from './view';

export type ZoomPictureProps = {
  uri: string;
  /** What it shows */
  label: string;
  onLoad: () => void;
  onError: () => void;
  /** Without it, the whole picture stays where it is. */
  onPullDown?: () => void;
  /** How far down it is pulled, again and again until it is back in its place */
  onPull?: (way: number) => void;
  onTap?: () => void;
  /**
   * For a picture among others on a strip that scrolls sideways: tells whether it is enlarged, and
   * the strip has to stand still.
   */
  onZoom?: (isZoomed: boolean) => void;
  /** An enlarged one was dragged on from its edge: 1 asks for the next picture, -1 for the former. */
  onTurn?: (step: number) => void;
  /** Another picture of the strip is before the doctor: this one gets whole again. */
  isAside?: boolean;
  /** Two fingers have come to the smallest or the largest size; a browser doesn't tell. */
  onZoomLimit?: () => void;
};

/** Two fingers zoom, one finger moves, two taps show a close-up. */
export const ZoomPicture = ({
  uri,
  label,
  onLoad,
  onError,
  onPullDown,
  onPull,
  onTap,
  onZoom,
  onTurn,
  isAside,
  onZoomLimit,
}: ZoomPictureProps) => {
  const [isZoomed, setZoomed] = useState(false);
  const frame = useSharedValue<Frame>({ width: 0, height: 0, shape: 1 });
  const view = useSharedValue<PictureView>(WHOLE);
  /** As it lay when the finger began to move it */
  const begun = useSharedValue<PictureView>(WHOLE);

  useEffect(() => {
    if (isAside) view.value = WHOLE;
  }, [isAside, view]);

  const tellZoom = (isNowZoomed: boolean) => {
    setZoomed(isNowZoomed);
    onZoom?.(isNowZoomed);
  };
  useAnimatedReaction(
    () => view.value.zoom > 1,
    (isNow, before) => {
      if (before !== null && isNow !== before) scheduleOnRN(tellZoom, isNow);
    },
  );
  useAnimatedReaction(
    () => pullOf(view.value),
    (way, before) => {
      if (onPull && before !== null && way !== before) scheduleOnRN(onPull, way);
    },
  );

  const pinch = usePinchGesture({
    onUpdate: ({ scaleChange, focalX, focalY }) => {
      'worklet';
      const point = { x: focalX, y: focalY };
      const former = view.value.zoom;
      view.value = zoomTo(view.value, former * scaleChange, point, frame.value);
      const { zoom } = view.value;
      if (onZoomLimit && zoom !== former && (zoom === 1 || zoom === MAX_ZOOM))
        scheduleOnRN(onZoomLimit);
    },
  });
  // Sideways the strip moves, unless the picture is enlarged.
  const slack: [number, number] | undefined = onZoom && !isZoomed ? [-10, 10] : undefined;
  const pan = usePanGesture({
    activeOffsetY: slack,
    failOffsetX: slack,
    onActivate: () => {
      'worklet';
      begun.value = view.value;
    },
    onUpdate: ({ changeX, changeY }) => {
      'worklet';
      if (view.value.zoom === 1 && !onPullDown) return;
      view.value = moveBy(view.value, { x: changeX, y: changeY }, frame.value);
    },
    onDeactivate: ({ translationX: x, translationY: y, velocityX, velocityY }) => {
      'worklet';
      const { zoom } = begun.value;
      const step =
        zoom > 1 &&
        zoom === view.value.zoom &&
        turnBy(begun.value, { x, y }, velocityX, frame.value);
      if (onTurn && step) scheduleOnRN(onTurn, step);
      if (onPullDown && isPulledDown(view.value, velocityY, frame.value))
        return scheduleOnRN(onPullDown);
      const rest = { x: MOMENTUM * velocityX, y: MOMENTUM * velocityY };
      view.value =
        view.value.zoom === 1
          ? withTiming(WHOLE)
          : withTiming(moveBy(view.value, rest, frame.value), { easing: Easing.out(Easing.quad) });
    },
  });
  const doubleTap = useTapGesture({
    numberOfTaps: 2,
    onActivate: (point) => {
      'worklet';
      const zoom = view.value.zoom > 1 ? 1 : CLOSE_UP;
      view.value = withTiming(zoomTo(view.value, zoom, point, frame.value));
    },
  });
  const tap = useTapGesture({
    enabled: Boolean(onTap),
    onActivate: () => {
      'worklet';
      if (onTap) scheduleOnRN(onTap);
    },
  });
  const taps = useExclusiveGestures(doubleTap, tap);

  const style = useAnimatedStyle(() => {
    const { x, y } = view.value;
    const scale = scaleOf(view.value, frame.value);
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });

  return (
    <GestureHandlerRootView style={styles.frame}>
      <GestureDetector gesture={useSimultaneousGestures(pinch, pan, taps)}>
        <View
          onLayout={({ nativeEvent }) => {
            const { width, height } = nativeEvent.layout;
            frame.value = { ...frame.value, width, height };
          }}
          style={styles.frame}
        >
          <Animated.View style={[styles.picture, style]}>
            <Photo
              source={uri}
              alt={label}
              contentFit="contain"
              onLoad={({ source: { width, height } }) => {
                frame.value = { ...frame.value, shape: width / height || 1 };
                onLoad();
              }}
              onError={onError}
              style={styles.picture}
            />
          </Animated.View>
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
};

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  picture: { flex: 1 },
});
