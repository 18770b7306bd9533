/*
 * Turns touches into a scale and an offset for its content. Moves are measured against start,
 * which holds the view and the finger distance from when the gesture began, and the result is set
 * as the view that the transform draws. Going from one finger to two, or back, notes start anew
 * from the latest view.
 */
import { type ReactNode, useMemo, useRef, useState } from 'react';
import { PanResponder, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Touches = readonly { pageX: number; pageY: number }[];

/**
 * Gives 0 for fewer than two fingers, which the move handler takes as dragging. Touches after the
 * second are ignored.
 */
const distanceOf = ([one, other]: Touches) =>
  one && other ? Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) : 0;

type Props = { style?: StyleProp<ViewStyle>; children: ReactNode };

/** Two fingers enlarge what it holds, one finger moves it; each goes on where the last one ended. */
export const ZoomableView = ({ style, children }: Props) => {
  const [view, setView] = useState({ scale: 1, x: 0, y: 0 });
  // The handlers are created once and would keep seeing the view of the first render; through this
  // ref they reach the present one.
  const latest = useRef(view);
  latest.current = view;
  const start = useRef({ ...view, distance: 0 });

  const gestures = useMemo(() => {
    const begin = (touches: Touches) => {
      start.current = { ...latest.current, distance: distanceOf(touches) };
    };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant: ({ nativeEvent }) => begin(nativeEvent.touches),
      onPanResponderMove: ({ nativeEvent: { touches } }, { dx, dy }) => {
        const { scale, x, y, distance } = start.current;
        // With a scale of 1 and fingers 50 apart at the start, a distance of 100 now gives 1 * 100
        // / 50 = 2.
        const now = distanceOf(touches);
        // The number of fingers has changed, so start again from here.
        if (!now !== !distance) begin(touches);
        else if (distance) setView({ x, y, scale: (scale * now) / distance });
        else setView({ scale, x: x + dx, y: y + dy });
      },
    });
  }, []);

  const { x, y, scale } = view;
  return (
    <View {...gestures.panHandlers} style={[styles.frame, style]}>
      <View style={{ transform: [{ translateX: x }, { translateY: y }, { scale }] }}>
        {children}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
