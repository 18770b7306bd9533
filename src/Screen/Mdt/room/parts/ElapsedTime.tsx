/*
 * Shows a clock that runs from `start`, in milliseconds. Each tick reads the current time instead
 * of adding a second, so late ticks don't make it drift.
 */
import { useEffect, useState } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

const two = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** "01:02:03" since the meeting began */
export const ElapsedTime = ({ start, style }: { start: number; style?: StyleProp<TextStyle> }) => {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, []);
  // A start in the future shows as 00:00:00. After 3723 seconds, the parts are 1.03, 62.05 % 60 =
  // 2.05 and 3, cut to 01:02:03.
  const seconds = Math.max(0, (now - start) / 1000);
  return (
    <Text role="timer" style={style}>
      {two(seconds / 3600)}:{two((seconds / 60) % 60)}:{two(seconds % 60)}
    </Text>
  );
};
