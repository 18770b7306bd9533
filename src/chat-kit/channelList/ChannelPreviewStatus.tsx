import { StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { Icon } from '../icons/Icon';
import { useTheme } from '../root/theme';
import { type LatestMessagePreview, MessageReadStatus } from './latestMessagePreview';

type Props = { latestMessagePreview: LatestMessagePreview };

/** When the latest message was written, and whether somebody has read the doctor's own. */
export const ChannelPreviewStatus = ({ latestMessagePreview }: Props) => {
  const { colors } = useTheme().theme;
  const { created_at, status } = latestMessagePreview;
  return (
    <View style={styles.line}>
      {status === MessageReadStatus.READ ? (
        <Icon name="CheckAll" width={16} height={16} pathFill={colors.accent_blue} />
      ) : null}
      {status === MessageReadStatus.UNREAD ? (
        <Icon name="Check" width={16} height={16} pathFill={colors.grey} />
      ) : null}
      <Text style={[styles.date, { color: colors.grey }]}>{created_at}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', gap: 2 },
  date: { fontFamily: FontPicker.normal, fontSize: 14 },
});
