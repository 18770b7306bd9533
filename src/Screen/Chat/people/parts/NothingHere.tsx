import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '../../../../chat-kit/icons/Icon';
import { colors } from '../../../../chat-kit/root/theme';
import { FontPicker } from '../../../../Image/FontPicker';

type Props = { icon: IconName; title: string; details: string };

/** In the place of a list without entries */
export const NothingHere = ({ icon, title, details }: Props) => (
  <View style={styles.panel}>
    <Icon name={icon} width={120} height={120} pathFill={colors.grey_gainsboro} />
    <Text style={[styles.title, { color: colors.black }]}>{title}</Text>
    <Text style={[styles.details, { color: colors.grey }]}>{details}</Text>
  </View>
);

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 8, paddingHorizontal: 32, paddingVertical: 96 },
  title: { fontFamily: FontPicker.Inter.semiBold, fontSize: 16, textAlign: 'center' },
  details: { fontFamily: FontPicker.normal, fontSize: 14, lineHeight: 20, textAlign: 'center' },
});
