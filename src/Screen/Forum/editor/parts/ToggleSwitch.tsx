/*
 * Draws an on/off switch whose state belongs to its owner. A press only reports the opposite of
 * `isOn`; when the owner passes that value back, an effect slides the knob to the other end. The
 * colour changes at once, while the knob takes a tenth of a second.
 */
import { useEffect, useRef } from 'react';
import { Animated, Pressable, type PressableProps, StyleSheet, View } from 'react-native';
import { Colors } from '../../../../utils/colors';

type Props = Omit<PressableProps, 'onPress' | 'children' | 'style'> & {
  size?: keyof typeof tracks;
  isOn: boolean;
  onPress: (isOn: boolean) => void;
};

/**
 * The knob's box is a square as wide as the track is high, so `width` must be larger than `height`
 * for it to have somewhere to go.
 */
const tracks = { md: { height: 30, width: 48 }, sm: { height: 20, width: 32 } };

/** Moves only when its owner changes `isOn`. */
export const ToggleSwitch = ({ size = 'md', isOn, onPress, disabled, ...rest }: Props) => {
  const { height, width } = tracks[size];
  // Kept in a ref so that one animated value lasts across renders. It begins at the off end, so a
  // switch that is on when mounted slides there.
  const place = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    // The way to go is the track without the knob's box: 48 - 30 = 18 for `md` and 32 - 20 = 12
    // for `sm`.
    const toValue = isOn ? width - height : 0;
    // The native driver can animate transforms but not layout, which is why the knob moves by
    // `translateX`.
    Animated.timing(place, { toValue, duration: 100, useNativeDriver: true }).start();
  }, [place, isOn, width, height]);

  // A disabled switch is grey even when on; only the knob's place then shows its state.
  const isGreen = isOn && !disabled;
  return (
    <Pressable
      {...rest}
      role="switch"
      aria-checked={isOn}
      disabled={disabled}
      onPress={() => onPress(!isOn)}
      style={styles.reach}
    >
      <View
        style={{
          backgroundColor: isGreen ? Colors.success_50 : Colors.gray_300,
          borderRadius: height / 2,
          height,
          width,
        }}
      >
        <Animated.View
          style={[styles.place, { height, transform: [{ translateX: place }], width: height }]}
        >
          <View style={[styles.knob, { height: height / 2, width: height / 2 }]} />
        </Animated.View>
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  reach: { alignItems: 'center', justifyContent: 'center', minHeight: 44, minWidth: 44 },
  place: { alignItems: 'center', justifyContent: 'center' },
  knob: { backgroundColor: Colors.white, borderRadius: 8 },
});
