import { useEffect, useState } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { serverClock } from '../utils/serverClock';

const two = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** "01:02:03" */
const clockTime = (seconds: number) =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60].map(two).join(':');

type Props = {
  /** By the server's clock */
  start: number;
  format?: (seconds: number) => string;
  style?: StyleProp<TextStyle>;
};

/** How long something has been going on, every second */
export const ElapsedTime = ({ start, format = clockTime, style }: Props) => {
  // Taken once: it changes a little with each answer, and the seconds would jump.
  const [behind] = useState(serverClock.behind);
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, []);
  return (
    <Text role="timer" style={style}>
      {format(Math.max(0, (now - behind - start) / 1000))}
    </Text>
  );
};
