/*
 * Holds its children either across the whole window or in a small card that can be dragged. The
 * refs carry the geometry: frame is the measured layer, chosen the wanted place and place the one
 * that fits now, while the animated value moves the card. Dragging, layout and shrinking pass
 * through cardPlace, so the card comes to rest at the left or right side. While small, it also
 * lends smallMeeting a function that moves it off a given frame.
 */
import {
  type ComponentRef,
  type ReactNode,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react';
import {
  Animated,
  PanResponder,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { wholeWindow } from '../../../Components/frame/wholeWindow';
import { useText } from '../../../i18n/useText';
import { closeBelow } from '../../../meeting/closeBelow';
import { type Frame, smallMeeting } from '../../../navigation/smallMeeting';
import { cardPlace, overlap, type Place, type Size } from './cardPlace';

const CARD: Size = { width: 150, height: 110 };

/** In pixels: a shorter movement is a tap. */
const SLOP = 6;

/** Between the card and what it has uncovered */
const GAP = 8;

type Props = {
  label?: string;
  isFullScreen: boolean;
  onOpen: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Fills the window, or floats over it as a card that is dragged to a side and opened by a tap. */
export const FloatingCard = ({ label, isFullScreen, onOpen, style, children }: Props) => {
  const t = useText();
  const { top } = useSafeAreaInsets();
  // What closeBelow returns becomes the effect's cleanup, run when the card shrinks or is removed.
  useEffect(() => (isFullScreen ? closeBelow() : undefined), [isFullScreen]);

  const layer = useRef<ComponentRef<typeof View>>(null);
  // Until onLayout has measured the layer, the frame is as large as the card, so cardPlace gives
  // 0, 0 for any wish.
  const frame = useRef(CARD);
  const place = useRef<Place>({ x: 0, y: 0 });
  /** Where it belongs. An open keyboard moves it away only for a while. */
  const chosen = useRef(place.current);
  const at = useRef(new Animated.ValueXY()).current;
  /** A mouse that drops the card also clicks on it, and that click must not open the meeting. */
  const isDragged = useRef(false);

  const moveTo = useCallback(
    (wanted: Place) => {
      chosen.current = cardPlace(wanted, CARD, frame.current);
      place.current = chosen.current;
      // place already holds the target while the spring runs, so a drag begun meanwhile counts
      // from there.
      Animated.spring(at, { toValue: place.current, useNativeDriver: false }).start();
    },
    [at],
  );

  // Both dependencies are stable, so a render during a drag doesn't replace the responder and lose
  // its gesture.
  const drag = useMemo(
    () =>
      PanResponder.create({
        // Only clears the flag of the previous drag. It returns false so that the touch still
        // reaches the Pressable.
        onStartShouldSetPanResponderCapture: () => {
          isDragged.current = false;
          return false;
        },
        // A movement of 3 by 4 pixels measures 5 and stays a tap; 6 by 4 measures about 7.2 and
        // becomes a drag.
        onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > SLOP,
        onPanResponderMove: (_, { dx, dy }) => {
          isDragged.current = true;
          // dx and dy count from the start of the gesture, so place must stay unchanged until
          // release.
          at.setValue({ x: place.current.x + dx, y: place.current.y + dy });
        },
        onPanResponderRelease: (_, { dx, dy }) =>
          moveTo({ x: place.current.x + dx, y: place.current.y + dy }),
      }),
    [at, moveTo],
  );

  // A window that has become smaller keeps the card inside.
  const fit = () => {
    // Starts from chosen, not from place, so the card can return. Chosen at y 700 in a height of
    // 844, it moves to 290 when the height falls to 400, and back to 700 afterwards.
    place.current = cardPlace(chosen.current, CARD, frame.current);
    at.setValue(place.current);
  };

  // An effect event reads the current inset without making it a dependency; a changed inset alone
  // doesn't send the card back to its starting place.
  const shrink = useEffectEvent(() => {
    chosen.current = { x: 0, y: top + CARD.height / 2 };
    fit();
  });
  useLayoutEffect(() => {
    if (isFullScreen) return;
    shrink();
    const uncover = (name: Frame) =>
      layer.current?.measureInWindow((left, above) => {
        // The given frame is in window coordinates, and place in those of the layer.
        const covered = { ...name, x: name.x - left, y: name.y - above };
        const { x, y } = place.current;
        // Moves down only: a frame at y 100 with height 40 sends the card to y 148, which
        // cardPlace then limits.
        if (overlap({ x, y, ...CARD }, covered)) moveTo({ x, y: covered.y + covered.height + GAP });
      });
    smallMeeting.setState({ uncover });
    return () => smallMeeting.setState({ uncover: undefined });
  }, [isFullScreen, moveTo]);

  return (
    <View
      {...(isFullScreen && {
        role: 'dialog',
        'aria-modal': true,
        'aria-label': label,
        tabIndex: -1,
      })}
      ref={layer}
      pointerEvents="box-none"
      onLayout={({ nativeEvent: { layout } }) => {
        frame.current = layout;
        fit();
      }}
      style={StyleSheet.absoluteFill}
    >
      <Animated.View
        {...(isFullScreen ? undefined : drag.panHandlers)}
        style={[
          style,
          isFullScreen ? wholeWindow : [styles.card, { transform: at.getTranslateTransform() }],
        ]}
      >
        {children}
        {isFullScreen ? null : (
          <Pressable
            role="button"
            aria-label={t('Meeting.backToMeeting')}
            onPress={() => {
              if (!isDragged.current) onOpen();
            }}
            style={StyleSheet.absoluteFill}
          />
        )}
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    ...CARD,
    borderRadius: 10,
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.3)',
    left: 0,
    overflow: 'hidden',
    position: 'absolute',
    top: 0,
  },
});
