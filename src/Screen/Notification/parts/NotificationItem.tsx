import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import type { Notice } from '../../../api/records/notices';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { noticeTitle } from '../../../navigation/noticeKinds';
import { Colors, getColor } from '../../../utils/colors';
import { moment } from '../../../utils/dates';
import { normalize } from '../../../utils/normalize';
import { textOf, titleOf } from '../records';

type Props = { notice: Notice; isRead: boolean; onPress: () => void };

export const NotificationItem = ({ notice, isRead, onPress }: Props) => {
  const t = useText();
  const fallback = noticeTitle(notice.type, notice.data);
  const title = titleOf(notice) || (fallback ? t(fallback) : '');
  const text = textOf(notice);
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.field, isRead && styles.readField]}>
        <Image
          source={Images.SPEAKER}
          aria-label={t(isRead ? 'NotificationScreen.read' : 'NotificationScreen.unread')}
          style={styles.speaker}
        />
      </View>
      <View style={styles.texts}>
        {title ? <Text style={[styles.title, isRead && styles.readTitle]}>{title}</Text> : null}
        {text ? (
          <Text numberOfLines={3} style={styles.text}>
            {text}
          </Text>
        ) : null}
        <Text style={styles.time}>{moment(notice.created_at).format('HH:mm, DD/MM/YYYY')}</Text>
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  pressed: { backgroundColor: Colors.primary_50 },
  field: {
    alignItems: 'center',
    backgroundColor: Colors.blue_primary,
    borderRadius: 24,
    height: 48,
    justifyContent: 'center',
    width: 48,
  },
  readField: { backgroundColor: '#9BA8D7' },
  speaker: { height: 24, width: 24 },
  texts: { flex: 1, gap: 4 },
  title: { color: Colors.gray_800, fontFamily: FontPicker.Inter.bold, fontSize: normalize(15) },
  readTitle: { color: Colors.gray_600, fontFamily: FontPicker.Inter.medium },
  text: {
    color: getColor('black-text'),
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
    lineHeight: normalize(20),
  },
  time: { color: getColor('gray-text'), fontFamily: FontPicker.normal, fontSize: normalize(12) },
});
