import { useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, Pressable, type PressableProps } from 'react-native';

type Props = PressableProps & {
  /** Milliseconds in which further presses don't count */
  delay?: number;
};

const SECOND = 1000;

/** Takes a double tap for one. */
export const DebouncedTouchable = ({ onPress, delay, disabled, ...rest }: Props) => {
  const [isLocked, setLocked] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const press = (event: GestureResponderEvent) => {
    // The ref blocks a second press that comes before the disabled state has been rendered.
    if (timer.current) return;
    setLocked(true);
    timer.current = setTimeout(() => {
      timer.current = undefined;
      setLocked(false);
    }, delay || SECOND);
    onPress?.(event);
  };

  return <Pressable role="button" {...rest} disabled={disabled || isLocked} onPress={press} />;
};
