import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors, getColor } from '../../../../utils/colors';
import { moment } from '../../../../utils/dates';
import { normalize } from '../../../../utils/normalize';
import { windowWidth } from '../../../../utils/window';
import { type DiaryEntry, textOf } from '../records';

/** An entry of the diary; the first of a day stands under its date. */
export const SymptomCard = memo(({ entry }: { entry: DiaryEntry }) => {
  const t = useText();
  return (
    <View>
      {entry.isFirst ? (
        <Text role="heading" style={styles.day}>
          {moment(entry.created_at).format(`DD [${t('calendar.month')}] MM, YYYY`)}
        </Text>
      ) : null}
      <View style={styles.card}>
        <Text style={styles.title}>{entry.person_symptom?.symptom_name}</Text>
        <Text style={styles.text}>{textOf(entry)}</Text>
        <View style={styles.footer}>
          <Avatar path={entry.person?.avatar} fallback={Images.DEFAULT_USER} size={28} />
          <Text numberOfLines={1} style={styles.small}>
            {entry.person?.name}
          </Text>
          <View style={styles.dot} />
          <Text numberOfLines={1} style={styles.small}>
            {moment(entry.updated_at).format('HH:mm, DD/MM/YYYY')}
          </Text>
        </View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  day: {
    color: getColor('black-text'),
    fontFamily: FontPicker.bold,
    fontSize: normalize(15),
    marginBottom: 8,
    marginTop: 8,
  },
  card: {
    borderColor: Colors.gray_300,
    borderRadius: 12,
    borderWidth: 1,
    gap: 6,
    marginBottom: 12,
    padding: 16,
  },
  title: { color: Colors.neutral_90, fontFamily: FontPicker.bold, fontSize: normalize(16) },
  text: { color: Colors.gray_2, fontFamily: FontPicker.normal, fontSize: normalize(14) },
  footer: { alignItems: 'center', flexDirection: 'row', gap: 8, marginTop: 4 },
  small: {
    color: getColor('gray-text'),
    fontFamily: FontPicker.normal,
    fontSize: normalize(12),
    maxWidth: (windowWidth - 145) / 2,
  },
  dot: { backgroundColor: Colors.neutral_40, borderRadius: 2, height: 4, width: 4 },
});
