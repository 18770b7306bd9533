import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { callTime } from '../records';

const secondsFrom = (start: number) => Math.floor((Date.now() - start) / 1000);

/** Reads the clock at each tick: a page in the background ticks late. */
export const VoiceCallTimer = ({
  since,
  style,
}: {
  /** When the talk began; without it, now. */
  since?: number;
  style?: StyleProp<TextStyle>;
}) => {
  const [start] = useState(() => since ?? Date.now());
  const [seconds, setSeconds] = useState(() => secondsFrom(start));
  useEffect(() => {
    const tick = setInterval(() => setSeconds(secondsFrom(start)), 1000);
    return () => clearInterval(tick);
  }, [start]);
  return (
    <Text role="timer" style={[styles.text, style]}>
      {callTime(seconds)}
    </Text>
  );
};

const styles = StyleSheet.create({
  text: { ...whiteTexts.title, fontVariant: ['tabular-nums'] },
});
