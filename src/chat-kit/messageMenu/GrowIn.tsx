import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

type Props = {
  /** The corner that stays where it is */
  from?: string;
  delay?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Lets something grow to its size when it appears. */
export const GrowIn = ({ from = 'center', delay = 0, style, children }: Props) => {
  const scale = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const spring = { toValue: 1, delay, stiffness: 400, damping: 26, useNativeDriver: true };
    const growth = Animated.spring(scale, spring);
    growth.start();
    return () => growth.stop();
  }, [scale, delay]);
  return (
    <Animated.View style={[style, { transform: [{ scale }], transformOrigin: from }]}>
      {children}
    </Animated.View>
  );
};
