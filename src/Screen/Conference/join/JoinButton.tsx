/*
 * Draws an icon and a text side by side as one button in the colours of the room. It holds no
 * state: the caller gives the content and the action, and a press only dims the button while it
 * lasts.
 */
import { Image, type ImageSourcePropType, Pressable, StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../../Image/FontPicker';
import { roomColors } from '../room/roomColors';

type Props = {
  text: string;
  /**
   * Tinted in the text colour, so only its shape shows; a picture without transparent parts would
   * become a plain square.
   */
  icon: ImageSourcePropType;
  onPress: () => void;
};

/** Another way to join */
export const JoinButton = ({ text, icon, onPress }: Props) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <Image source={icon} resizeMode="contain" style={styles.icon} />
    <Text style={styles.text}>{text}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: roomColors.raised,
    borderRadius: 10,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    minHeight: 48,
  },
  pressed: { opacity: 0.8 },
  icon: { height: 20, tintColor: roomColors.text, width: 20 },
  text: { color: roomColors.text, fontFamily: FontPicker.bold, fontSize: 15 },
});
