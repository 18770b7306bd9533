/*
 * Checks that `KeyboardSpace` finds out how far down the window its parent begins and passes that
 * on as the offset. The package's real view does the reckoning, while its hooks and the animation
 * library are replaced by plain values, so that the padding can be read from the rendered style.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { KeyboardSpace } from './KeyboardSpace';

// What the package reckons on a phone 844 points high whose open keyboard takes 336 of them.
jest.mock('react-native-keyboard-controller', () => ({
  KeyboardAvoidingView: jest.requireActual(
    'react-native-keyboard-controller/src/components/KeyboardAvoidingView',
  ).default,
}));
jest.mock('react-native-keyboard-controller/src/components/KeyboardAvoidingView/hooks', () => ({
  useKeyboardAnimation: () => ({
    heightWhenOpened: { value: 336 },
    progress: { value: 1 },
    isClosed: { value: false },
  }),
  useTranslateAnimation: () => ({ translate: { value: 1 }, padding: { value: 1 } }),
}));
jest.mock('react-native-keyboard-controller/src/hooks', () => ({
  useWindowDimensions: () => ({ height: 844 }),
}));
jest.mock('react-native-keyboard-controller/src/bindings', () => ({}));
jest.mock('react-native-keyboard-controller/src/reanimated', () => ({
  // Runs during the render, so a new layout shows only after the next one.
  useAnimatedStyle: (style: () => object) => style(),
  useDerivedValue: (derive: () => object) => ({
    get value() {
      return derive();
    },
  }),
}));
jest.mock('react-native-reanimated', () => ({
  __esModule: true,
  default: { View: jest.requireActual('react-native').View },
  // Enough for a range that begins at 0: only its upper end is used.
  interpolate: (value: number, _: number[], [, most = 0]: number[]) => value * most,
  runOnUI: (work: unknown) => work,
  // One object for all renders, as the measured layout must outlast them.
  useSharedValue: (value: unknown) => jest.requireActual('react').useRef({ value }).current,
}));

it('keeps a text field above the keyboard, whatever headers and strips stand over it', () => {
  const draw = () => <KeyboardSpace>{null}</KeyboardSpace>;
  render(draw());
  // It stands below a header, in a screen that begins below the status bar.
  const [header, top, height] = [56, 47, 707];
  // The view lies 56 below its parent's top and 103 below the window's, which leaves 47 for the
  // parent.
  fireEvent(screen.root, 'layout', {
    nativeEvent: { layout: { x: 0, y: header, width: 390, height } },
    currentTarget: { getBoundingClientRect: () => ({ y: top + header }) },
  });
  screen.rerender(draw());
  const { paddingBottom } = StyleSheet.flatten(screen.root.props.style);
  // The view ends at 810 and the keyboard begins at 508, so the padding must be 302.
  expect(top + header + height - paddingBottom).toBe(844 - 336);
});
