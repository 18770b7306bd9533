import type { ViewProps } from 'react-native';
import { taps } from './taps';

const guard: ViewProps = {
  // Whoever takes the touch first keeps it from all buttons.
  onStartShouldSetResponderCapture: ({ target, nativeEvent }) => {
    const { pageX: x, pageY: y, timestamp: time, touches } = nativeEvent;
    return touches.length === 1 && taps.isStray({ target: target as never, x, y, time });
  },
  onTouchCancel: taps.forget,
};

/** For the view around the whole app: keeps second taps from what has opened under the finger. */
export const useTapGuard = () => guard;
