import { useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { normalize } from '../../../utils/normalize';

/** Of a card beneath another one, the height minus the overlap can be seen. */
export const CARD_HEIGHT = normalize(130);
const OVERLAP = -normalize(120);
const GAP = normalize(15);

const INSET = 5;
const ROOM_BELOW = 8;
/** What the home leaves between its blocks anyway. */
const BLOCK_GAP = 16;
const DURATION = 300;
/** Quick to start and gentle to end. */
const EASE = Easing.bezier(0.25, 0.1, 0.25, 1);

/** Cards that lie on a pile, the first on top, until the pile is spread out. */
export const useCardStack = (count: number) => {
  const [isExpanded, setExpanded] = useState(false);
  const offset = useRef(new Animated.Value(OVERLAP)).current;

  const spread = (expand: boolean) => {
    setExpanded(expand);
    Animated.timing(offset, {
      toValue: expand ? GAP : OVERLAP,
      duration: DURATION,
      easing: EASE,
      useNativeDriver: false,
    }).start();
  };

  /** From one value on the pile to another when spread out. */
  const between = (piled: number, spreadOut: number) =>
    offset.interpolate({ inputRange: [OVERLAP, GAP], outputRange: [piled, spreadOut] });

  return {
    isExpanded,
    spread,
    stackStyle: { marginBottom: between(ROOM_BELOW * count - BLOCK_GAP, ROOM_BELOW - BLOCK_GAP) },
    cardStyle: (index: number) => ({
      marginHorizontal: between(INSET * index, 0),
      marginTop: index === 0 ? 0 : offset,
      zIndex: count - index,
    }),
  };
};
