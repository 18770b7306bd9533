import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  GestureHandlerRootView,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { CLOSE_UP, isPulledDown, moveBy, type PictureView, type Size, WHOLE, zoomTo } from './view';

export type ZoomPictureProps = {
  uri: string;
  label?: string;
  onLoad: () => void;
  onError: () => void;
  /** Without it, the whole picture stays where it is. */
  onPullDown?: () => void;
};

/** Two fingers zoom, one finger moves, two taps show a close-up. */
export const ZoomPicture = ({ uri, label, onLoad, onError, onPullDown }: ZoomPictureProps) => {
  const frame = useSharedValue<Size>({ width: 0, height: 0 });
  const view = useSharedValue<PictureView>(WHOLE);

  const pinch = usePinchGesture({
    onUpdate: ({ scaleChange, focalX, focalY }) => {
      'worklet';
      const point = { x: focalX, y: focalY };
      view.value = zoomTo(view.value, view.value.zoom * scaleChange, point, frame.value);
    },
  });
  const pan = usePanGesture({
    onUpdate: ({ changeX, changeY }) => {
      'worklet';
      if (view.value.zoom === 1 && !onPullDown) return;
      view.value = moveBy(view.value, { x: changeX, y: changeY }, frame.value);
    },
    onDeactivate: ({ velocityY }) => {
      'worklet';
      if (onPullDown && isPulledDown(view.value, velocityY)) scheduleOnRN(onPullDown);
      if (view.value.zoom === 1) view.value = withTiming(WHOLE);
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

  const style = useAnimatedStyle(() => {
    const { x, y, zoom } = view.value;
    return { transform: [{ translateX: x }, { translateY: y }, { scale: zoom }] };
  });

  return (
    <GestureHandlerRootView style={styles.frame}>
      <GestureDetector gesture={useSimultaneousGestures(pinch, pan, doubleTap)}>
        <View
          onLayout={({ nativeEvent }) => {
            frame.value = nativeEvent.layout;
          }}
          style={styles.frame}
        >
          <Animated.View style={[styles.picture, style]}>
            <Image
              source={uri}
              alt={label}
              contentFit="contain"
              onLoad={onLoad}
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
