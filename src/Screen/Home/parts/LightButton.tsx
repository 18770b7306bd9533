/*
 * Draws a pale button with an optional icon and a label, whose busy state comes from the parent.
 * While busy, a spinner takes the place of the label, the icon stays, and the button is disabled.
 */
import { ActivityIndicator, Image, type ImageSourcePropType, StyleSheet, Text } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { textStyles } from '../../../Components/texts/textStyles';
import { Colors, getColor } from '../../../utils/colors';

type Props = {
  /**
   * Also given as the aria-label, so that the button keeps its name for a screen reader while the
   * spinner has replaced the visible text.
   */
  label: string;
  icon?: ImageSourcePropType;
  /** Shows that its figures are on the way, and takes no taps. */
  isBusy?: boolean;
  onPress: () => void;
};

export const LightButton = ({ label, icon, isBusy, onPress }: Props) => (
  <Touchable
    aria-label={label}
    aria-busy={isBusy}
    disabled={isBusy}
    onPress={onPress}
    style={styles.button}
  >
    {icon ? <Image source={icon} style={styles.icon} /> : null}
    {isBusy ? (
      <ActivityIndicator size="small" color={getColor('main-color')} />
    ) : (
      <Text numberOfLines={2} style={styles.label}>
        {label}
      </Text>
    )}
  </Touchable>
);

/**
 * The label may shrink but not grow: a short one stays centred beside its icon, and a long one
 * wraps within the button, whose minimum height lets it become taller.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    borderRadius: 12,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  icon: { height: 20, tintColor: getColor('main-color'), width: 20 },
  label: { ...textStyles.link, flexShrink: 1, textAlign: 'center' },
});
