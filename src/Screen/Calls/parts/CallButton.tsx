import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, Pressable, StyleSheet, Text, View } from 'react-native';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Colors } from '../../../utils/colors';

type Props = {
  label: string;
  onPress?: () => void;
  size?: number;
  /** The colour of the disc behind the picture. Leave it out if the picture contains a disc. */
  color?: string;
  picture?: ImageSourcePropType;
  /** In place of a picture. */
  children?: ReactNode;
  /** For a button that stays on or off. */
  isOn?: boolean;
  disabled?: boolean;
};

export const END_COLOR = Colors.red_525;
export const ACCEPT_COLOR = Colors.green_700;

/** A round button with its name below, as all call screens have them. */
export const CallButton = ({
  label,
  onPress,
  size = 56,
  color,
  picture,
  children,
  isOn,
  disabled,
}: Props) => {
  const pictureSize = color ? size / 2 : size;
  return (
    <Pressable
      role={isOn === undefined ? 'button' : 'switch'}
      aria-label={label}
      aria-checked={isOn}
      disabled={disabled}
      onPress={() => onPress?.()}
      style={({ pressed }) => [styles.button, (pressed || disabled) && styles.pressed]}
    >
      <View
        style={[
          styles.disc,
          { backgroundColor: color, borderRadius: size / 2, height: size, width: size },
        ]}
      >
        {picture ? (
          <Image source={picture} style={{ height: pictureSize, width: pictureSize }} />
        ) : (
          children
        )}
      </View>
      <Text numberOfLines={2} style={styles.label}>
        {label}
      </Text>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: { alignItems: 'center', flexShrink: 1, gap: 8, minWidth: 64 },
  pressed: { opacity: 0.6 },
  label: { ...whiteTexts.quiet, textAlign: 'center' },
  disc: { alignItems: 'center', justifyContent: 'center' },
});
