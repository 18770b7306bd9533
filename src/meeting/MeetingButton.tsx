import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, Pressable, StyleSheet } from 'react-native';

type Props = {
  label: string;
  onPress: () => void;
  color: string;
  pressedColor?: string;
  picture?: ImageSourcePropType;
  tint?: string;
  /** For a button that stays on or off */
  isOn?: boolean;
  /** For a button that opens a part of the room beside the rest */
  isOpen?: boolean;
  disabled?: boolean;
  size?: number;
  /** In place of a picture */
  children?: ReactNode;
};

/** A button of a video call, pressed without looking. */
export const MeetingButton = (props: Props) => {
  const { label, onPress, color, pressedColor, picture, tint, isOn, isOpen, disabled, children } =
    props;
  const { size = 60 } = props;
  return (
    <Pressable
      role={isOn === undefined ? 'button' : 'switch'}
      aria-label={label}
      aria-checked={isOn}
      aria-expanded={isOpen}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        { borderRadius: size / 2, height: size, width: size },
        { backgroundColor: pressed && pressedColor ? pressedColor : color },
        disabled && styles.disabled,
      ]}
    >
      {picture ? <Image source={picture} style={[styles.picture, { tintColor: tint }]} /> : null}
      {children}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.5 },
  picture: { height: 26, width: 26 },
});
