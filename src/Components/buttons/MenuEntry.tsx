import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import type { TextKey } from '../../i18n/textKey';
import { PressableRow } from '../lists/PressableRow';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';

type Props = {
  icon: ImageSourcePropType;
  onPress: () => void;
  disabled?: boolean;
  /** Of picture and words, for what can't be taken back */
  color?: string;
} & ({ tx: TextKey; text?: undefined } | { tx?: undefined; text: string });

/** One of the things that can be done, in a sheet or a menu */
export const MenuEntry = ({ icon, onPress, disabled, color, ...words }: Props) => (
  <PressableRow disabled={disabled} onPress={onPress} style={disabled && styles.faint}>
    <Image source={icon} resizeMode="contain" tintColor={color} style={styles.icon} />
    <TranslatedText {...words} style={[styles.label, color && { color }]} />
  </PressableRow>
);

const styles = StyleSheet.create({
  faint: { opacity: 0.5 },
  icon: { height: 24, width: 24 },
  label: { ...textStyles.reading, flexShrink: 1 },
});
