import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { TopicPatient } from '../../../api/records/notices';
import { Avatar } from '../../../Components/pictures/Avatar';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors, getColor } from '../../../utils/colors';
import { moment } from '../../../utils/dates';
import { normalize } from '../../../utils/normalize';
import { CountBadge } from './CountBadge';

type Props = { patient: TopicPatient; onPress: () => void };

/** A patient who writes with the doctor. */
export const PatientRow = ({ patient, onPress }: Props) => {
  const t = useText();
  const { name, avatar, unread_topics, latest_comment } = patient;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View>
        <Avatar path={avatar} fallback={Images.DOCTORDEFAULT} size={48} />
        <CountBadge count={unread_topics} style={styles.badge} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.time}>
          {latest_comment
            ? moment(latest_comment.updated_at).format('DD/MM/YYYY, HH:mm')
            : t('NotificationScreen.noTime')}
        </Text>
      </View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 16,
    minHeight: 72,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  pressed: { backgroundColor: Colors.primary_50 },
  badge: { position: 'absolute', right: -8, top: -6 },
  texts: { flex: 1, gap: 4 },
  name: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: normalize(15),
  },
  time: { color: getColor('gray-text'), fontFamily: FontPicker.normal, fontSize: normalize(13) },
});
