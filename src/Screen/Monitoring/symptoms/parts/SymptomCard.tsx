import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '../../../../Components/frame/Card';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { localTime } from '../../../../utils/dates';
import { hospitalTime } from '../../../../utils/hospitalClock';
import { DAY, monthAfter, TIME } from '../../../../utils/timeFormats';
import { type DiaryEntry, textOf } from '../records';

/** An entry of the diary; the first of a day stands under its date. */
export const SymptomCard = memo(({ entry }: { entry: DiaryEntry }) => {
  const t = useText();
  return (
    <View>
      {entry.isFirst ? (
        <Text role="heading" style={styles.day}>
          {localTime(entry.created_at).format(`DD ${monthAfter(t('calendar.month'))}`)}
        </Text>
      ) : null}
      <Card style={styles.card}>
        <Text style={textStyles.heading}>
          {entry.person_symptom?.symptom_name || t('SymptomUpdate.noSymptomName')}
        </Text>
        <Text style={textStyles.text}>{textOf(entry)}</Text>
        <View style={styles.footer}>
          <Avatar path={entry.person?.avatar} fallback={Images.DEFAULT_USER} size={28} />
          <Text numberOfLines={1} style={styles.name}>
            {entry.person?.name}
          </Text>
          <View style={styles.dot} />
          <Text style={textStyles.quiet}>
            {hospitalTime(entry.updated_at).format(`${TIME}, ${DAY}`)}
          </Text>
        </View>
      </Card>
    </View>
  );
});

const styles = StyleSheet.create({
  day: { ...textStyles.strong, marginBottom: 8, marginTop: 8 },
  card: { marginBottom: 12 },
  footer: { alignItems: 'center', flexDirection: 'row', gap: 8, marginTop: 4 },
  name: { ...textStyles.quiet, flexShrink: 1 },
  dot: { backgroundColor: Colors.neutral_40, borderRadius: 2, height: 4, width: 4 },
});
