import { StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { Spinner } from '../icons/Spinner';
import { useTheme } from '../root/theme';
import { kitText } from '../texts/kitText';
import type { ListType } from './ListType';

const texts = {
  channel: 'Loading channels...',
  message: 'Loading messages...',
  other: 'Loading...',
} as const;

type Props = { listType?: ListType; loadingText?: string };

export const LoadingIndicator = ({ listType = 'other', loadingText }: Props) => {
  const { colors } = useTheme().theme;
  return (
    <View role="status" style={styles.panel}>
      <Spinner />
      <Text style={[styles.text, { color: colors.black }]}>
        {loadingText ?? kitText(texts[listType])}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { alignItems: 'center', flex: 1, gap: 20, justifyContent: 'center' },
  text: { fontFamily: FontPicker.Inter.semiBold, fontSize: 14 },
});
