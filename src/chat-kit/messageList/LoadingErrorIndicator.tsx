import { Pressable, StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { useTheme } from '../root/theme';
import { kitText } from '../texts/kitText';
import type { ListType } from './ListType';

const texts = {
  channel: 'Error loading channel list...',
  message: 'Error loading messages for this channel...',
  other: 'Error loading',
} as const;

type Props = { listType?: ListType; retry?: () => void };

/** Says that a list couldn't be loaded; a touch tries it again. */
export const LoadingErrorIndicator = ({ listType = 'other', retry }: Props) => {
  const { colors } = useTheme().theme;
  return (
    <Pressable role="button" disabled={!retry} onPress={retry} style={styles.panel}>
      <Text style={[styles.text, { color: colors.accent_red }]}>{kitText(texts[listType])}</Text>
      {listType === 'channel' ? (
        <Text aria-hidden style={[styles.sign, { color: colors.black }]}>
          ⟳
        </Text>
      ) : null}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  panel: { alignItems: 'center', flex: 1, justifyContent: 'center', width: '100%' },
  text: { fontFamily: FontPicker.Inter.semiBold, fontSize: 14, marginTop: 20 },
  sign: { fontSize: 30, fontWeight: '600' },
});
