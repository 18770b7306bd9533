import type { ViewProps } from 'react-native';
import { taps } from './taps';

const guard: ViewProps = {
  // By claiming the touch in the capture phase, the outermost view keeps it from all buttons.
  onStartShouldSetResponderCapture: ({ target, nativeEvent }) => {
    const { pageX: x, pageY: y, touches } = nativeEvent;
    const tap = { target: target as never, x, y, time: performance.now() };
    return touches.length === 1 && taps.isStray(tap);
  },
  onTouchCancel: taps.forget,
};

/** For the view around the whole app: keeps taps from what has only just appeared. */
export const useTapGuard = () => guard;
