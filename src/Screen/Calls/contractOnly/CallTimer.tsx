/*
 * Counts the seconds of a talk and hands its start and stop functions to the owner through the two
 * register callbacks. The count lives outside the component, so a stop in one timer sets it to
 * zero for all of them. Leaving the screen stops the timer as well.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Colors } from '../../../utils/colors';
import { windowHeight } from '../../../utils/window';
import { callTimeText } from '../records';

type Props = {
  /** Receives the function that starts the timer. */
  registerTimerCallback?: (start: () => void) => void;
  registerTimerStopCallback?: (stop: () => void) => void;
  isNewInstant?: boolean;
  isNewVideoInstant?: boolean;
};

/** All timers count the one call that there is. */
let elapsed = 0;

/** The time of a call, started and stopped by whoever owns the call. */
export const CallTimer = ({
  registerTimerCallback,
  registerTimerStopCallback,
  isNewInstant,
  isNewVideoInstant,
}: Props) => {
  const [text, setText] = useState(callTimeText(0));
  // Holds first the timeout and then the interval that follows it.
  const tick = useRef<ReturnType<typeof setInterval>>(undefined);

  // Clears both kinds, since the stop may come before or after the interval has begun.
  const stop = useCallback(() => {
    clearTimeout(tick.current);
    clearInterval(tick.current);
    elapsed = 0;
    setText(callTimeText(0));
  }, []);

  // Stops first, so that a second start can't leave two intervals counting. The interval begins
  // after one second and ticks after another, so 00:01 appears two seconds after the start.
  const start = useCallback(() => {
    stop();
    tick.current = setTimeout(() => {
      tick.current = setInterval(() => {
        elapsed += 1;
        setText(callTimeText(elapsed));
      }, 1000);
    }, 1000);
  }, [stop]);

  useEffect(() => {
    registerTimerCallback?.(start);
    registerTimerStopCallback?.(stop);
  }, [registerTimerCallback, registerTimerStopCallback, start, stop]);

  // Shows zero on each focus; the returned stop runs on blur and on unmounting.
  useFocusEffect(
    useCallback(() => {
      setText(callTimeText(0));
      return stop;
    }, [stop]),
  );

  // isNewInstant wins if both are set; with neither, the time floats as a pill.
  const look = isNewInstant ? undefined : isNewVideoInstant ? styles.lineAbove : styles.pill;
  return (
    <Text role="timer" style={[styles.text, look]}>
      {text}
    </Text>
  );
};

const styles = StyleSheet.create({
  text: { ...whiteTexts.text, textAlign: 'center' },
  lineAbove: { marginBottom: 16 },
  pill: {
    alignSelf: 'center',
    backgroundColor: Colors.light_31,
    borderRadius: 99,
    bottom: windowHeight * 0.23,
    paddingHorizontal: 16,
    paddingVertical: 4,
    position: 'absolute',
  },
});
