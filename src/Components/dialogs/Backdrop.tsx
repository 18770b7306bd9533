import { Pressable, StyleSheet } from 'react-native';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';

type Props = { onPress: () => void; disabled?: boolean; color?: string };

/** Dims what waits behind a dialog; a tap on it is a way out. */
export const Backdrop = ({ color = Colors.backdrop, ...press }: Props) => {
  const t = useText();
  return (
    <Pressable
      role="button"
      aria-label={t('common.close')}
      // With the keyboard one closes by Escape, and begins at what the dialog is for.
      tabIndex={-1}
      {...press}
      style={[styles.whole, { backgroundColor: color }]}
    />
  );
};

const styles = StyleSheet.create({
  whole: StyleSheet.absoluteFill,
});
