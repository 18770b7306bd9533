import { Pressable, StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { colors } from '../root/theme';
import { kitText } from '../texts/kitText';

const texts = {
  channel: 'Error loading channel list...',
  message: 'Error loading messages for this channel...',
} as const;

type Props = { listType: keyof typeof texts; retry: () => void };

/** Says that a list couldn't be loaded; a touch tries it again. */
export const LoadingErrorIndicator = ({ listType, retry }: Props) => (
  <Pressable role="button" onPress={retry} style={styles.panel}>
    <Text style={[styles.text, { color: colors.accent_red }]}>{kitText(texts[listType])}</Text>
    {listType === 'channel' ? (
      <Text aria-hidden style={[styles.sign, { color: colors.black }]}>
        ⟳
      </Text>
    ) : null}
  </Pressable>
);

const styles = StyleSheet.create({
  panel: { alignItems: 'center', flex: 1, justifyContent: 'center', width: '100%' },
  text: { fontFamily: FontPicker.Inter.semiBold, fontSize: 14, marginTop: 20 },
  sign: { fontSize: 30, fontWeight: '600' },
});
