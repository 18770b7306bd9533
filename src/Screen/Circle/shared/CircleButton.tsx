import { ActivityIndicator, Image, StyleSheet } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { Colors } from '../../../utils/colors';

type Props = {
  icon: keyof typeof Images;
  tx: TextKey;
  disabled?: boolean;
  /**
   * Shows a spinner in the button. Nothing covers the screen, so the doctor can go back meanwhile.
   */
  isBusy?: boolean;
  onPress: () => void;
};

/**
 * Leads to the video room, the documents or the forum of a circle or a conference room. Two fit
 * side by side.
 */
export const CircleButton = ({ icon, tx, disabled, isBusy, onPress }: Props) => {
  const color = disabled ? Colors.gray_400 : Colors.blue_primary;
  return (
    <Touchable
      disabled={disabled}
      aria-busy={isBusy}
      onPress={onPress}
      style={[styles.button, disabled && styles.disabled]}
    >
      {isBusy ? (
        <ActivityIndicator size="small" color={Colors.blue_primary} style={styles.icon} />
      ) : (
        <Image source={Images[icon]} resizeMode="contain" tintColor={color} style={styles.icon} />
      )}
      <TranslatedText tx={tx} style={[styles.label, { color }]} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    borderRadius: 12,
    flex: 1,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    minHeight: 52,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  disabled: { backgroundColor: Colors.gray_100 },
  icon: { height: 20, width: 20 },
  label: { ...textStyles.link, flexShrink: 1 },
});
