import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  PanResponder,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { wholeWindow } from '../../../Components/frame/wholeWindow';
import { useText } from '../../../i18n/useText';
import { closeBelow } from '../../../meeting/closeBelow';
import { LayoutConstants } from '../../../utils/LayoutConstants';
import { cardPlace, type Place, type Size } from './cardPlace';

const CARD: Size = { width: 150, height: 110 };

/** In pixels: a shorter movement is a tap. */
const SLOP = 6;

/**
 * The lower corner that has no round buttons, above the tabs. The name of the patient whom a screen
 * is about stands at its top.
 */
const firstPlace = ({ height }: Size): Place => ({
  x: 0,
  y: height - LayoutConstants.tabarHeight - CARD.height,
});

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
  const [frame, setFrame] = useState<Size>();
  useEffect(() => (isFullScreen ? closeBelow() : undefined), [isFullScreen]);

  const place = useRef<Place>({ x: 0, y: 0 });
  /** Where the doctor has put it. An open keyboard moves it away only for a while. */
  const chosen = useRef<Place>(undefined);
  const at = useRef(new Animated.ValueXY()).current;
  /** A mouse that drops the card also clicks on it, and that click must not open the meeting. */
  const isDragged = useRef(false);

  const drag = useMemo(
    () =>
      PanResponder.create({
        onStartShouldSetPanResponderCapture: () => {
          isDragged.current = false;
          return false;
        },
        onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > SLOP,
        onPanResponderMove: (_, { dx, dy }) => {
          isDragged.current = true;
          at.setValue({ x: place.current.x + dx, y: place.current.y + dy });
        },
        onPanResponderRelease: (_, { dx, dy }) => {
          if (!frame) return;
          const dropped = { x: place.current.x + dx, y: place.current.y + dy };
          chosen.current = cardPlace(dropped, CARD, frame);
          place.current = chosen.current;
          Animated.spring(at, { toValue: place.current, useNativeDriver: false }).start();
        },
      }),
    [at, frame],
  );

  // A window that has become smaller keeps the card inside.
  const fit = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    setFrame(layout);
    place.current = cardPlace(chosen.current ?? firstPlace(layout), CARD, layout);
    at.setValue(place.current);
  };

  return (
    <View
      {...(isFullScreen && {
        role: 'dialog',
        'aria-modal': true,
        'aria-label': label,
        tabIndex: -1,
      })}
      pointerEvents="box-none"
      onLayout={fit}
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
