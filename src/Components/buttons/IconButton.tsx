import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

type Props = {
  icon: ImageSourcePropType;
  /** What a screen reader says of it. */
  label: string;
  onPress?: () => void;
  size?: number;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
};

/** A picture to press, with a touch area that a thumb finds. */
export const IconButton = ({
  icon,
  label,
  onPress,
  size = 24,
  disabled,
  style,
  iconStyle,
}: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    disabled={disabled}
    hitSlop={8}
    onPress={() => onPress?.()}
    style={({ pressed }) => [styles.button, pressed && styles.pressed, style]}
  >
    <View style={styles.reach} />
    <Image source={icon} resizeMode="contain" style={[{ height: size, width: size }, iconStyle]} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', padding: 4 },
  pressed: { opacity: 0.6 },
  /** What `hitSlop` does on phones; browsers don't know it. */
  reach: { height: 44, position: 'absolute', width: 44 },
});
