/*
 * Fills the place of an empty list with a large icon, a title and an explanation, all chosen by
 * the caller.
 */
import { StyleSheet, Text, View } from 'react-native';
import { chatTexts } from '../../../../chat-kit/base/chatTexts';
import { colors } from '../../../../chat-kit/base/theme';
import { Icon, type IconName } from '../../../../chat-kit/icons/Icon';

type Props = { icon: IconName; title: string; details: string };

/** In the place of a list without entries */
export const NothingHere = ({ icon, title, details }: Props) => (
  <View style={styles.panel}>
    <Icon name={icon} width={120} height={120} pathFill={colors.grey_gainsboro} />
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.details}>{details}</Text>
  </View>
);

/**
 * The padding of 96 above and below sets the panel's height together with its content, so it needs
 * no parent of a fixed height. The texts are centred themselves, as their lines may wrap.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 8, paddingHorizontal: 32, paddingVertical: 96 },
  title: { ...chatTexts.heading, textAlign: 'center' },
  details: { ...chatTexts.quiet, textAlign: 'center' },
});
