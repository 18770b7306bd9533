import { useEffect, useState } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

const two = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** "01:02:03" */
const clockTime = (seconds: number) =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60].map(two).join(':');

type Props = {
  start: number;
  format?: (seconds: number) => string;
  style?: StyleProp<TextStyle>;
};

/** How long something has been going on, every second */
export const ElapsedTime = ({ start, format = clockTime, style }: Props) => {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, []);
  return (
    <Text role="timer" style={style}>
      {format(Math.max(0, (now - start) / 1000))}
    </Text>
  );
};
