/*
 * Draws a text with a small icon behind it as a single target for the finger. It keeps no state:
 * the caller changes title and direction together, and half a turn of the icon lets one picture
 * serve for both directions.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { textStyles } from '../../../../Components/texts/textStyles';

type Props = {
  title: string;
  icon: ImageSourcePropType;
  isTurned?: boolean;
  onPress: () => void;
};

export const ArrowButton = ({ title, icon, isTurned, onPress }: Props) => (
  <Touchable onPress={onPress} style={styles.button}>
    <Text style={textStyles.link}>{title}</Text>
    <Image source={icon} style={[styles.icon, isTurned && styles.turned]} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 6,
    justifyContent: 'center',
    minHeight: 44,
  },
  icon: { height: 14, resizeMode: 'contain', width: 14 },
  turned: { transform: [{ rotate: '180deg' }] },
});
