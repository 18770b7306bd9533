import { Image, StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { Images } from '../../Image/Images';
import { useTheme } from '../root/theme';
import type { LatestMessagePreview } from './latestMessagePreview';

type Props = { latestMessagePreview: LatestMessagePreview };

export const ChannelPreviewMessage = ({ latestMessagePreview }: Props) => {
  const { colors } = useTheme().theme;
  const { isDecrypted, previews } = latestMessagePreview;
  if (!isDecrypted) return <Image source={Images.DOTLOADING} style={styles.dots} />;
  return (
    <Text numberOfLines={1} style={[styles.line, { color: colors.grey }]}>
      {previews.map(({ bold, text }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same words may come twice
        <Text key={index} style={bold && styles.bold}>
          {text}
        </Text>
      ))}
    </Text>
  );
};

const styles = StyleSheet.create({
  dots: { height: 6, marginLeft: 10, width: 18 },
  line: { flex: 1, fontFamily: FontPicker.normal, fontSize: 13 },
  bold: { fontFamily: FontPicker.Inter.semiBold },
});
