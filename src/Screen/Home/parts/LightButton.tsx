import {
  ActivityIndicator,
  Image,
  type ImageSourcePropType,
  Pressable,
  StyleSheet,
  Text,
} from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { Colors, getColor } from '../../../utils/colors';

type Props = {
  label: string;
  icon?: ImageSourcePropType;
  /** Shows that its figures are on the way, and takes no taps. */
  isBusy?: boolean;
  onPress: () => void;
};

export const LightButton = ({ label, icon, isBusy, onPress }: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    aria-busy={isBusy}
    disabled={isBusy}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    {icon ? <Image source={icon} style={styles.icon} /> : null}
    {isBusy ? (
      <ActivityIndicator size="small" color={getColor('main-color')} />
    ) : (
      <Text numberOfLines={2} style={styles.label}>
        {label}
      </Text>
    )}
  </Pressable>
);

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
  pressed: { opacity: 0.7 },
  icon: { height: 20, tintColor: getColor('main-color'), width: 20 },
  label: { ...textStyles.link, flexShrink: 1, textAlign: 'center' },
});
