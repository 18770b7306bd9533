/*
 * Draws one diary entry: a day heading, then a card with the symptom's name, its text and a footer
 * with who gave it and when. The heading goes by created_at and the footer by updated_at, so the
 * two can show different days if an entry was changed later.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { SymptomValue } from '../../../../api/records/monitoring';
import { Card } from '../../../../Components/frame/Card';
import { DayHeading } from '../../../../Components/lists/DayHeading';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { hospitalTime } from '../../../../utils/hospitalClock';
import { DAY, TIME } from '../../../../utils/timeFormats';
import { textOf } from '../records';

/**
 * The heading gets the creation time of former along with the entry's own. Without a former entry
 * it gets undefined.
 */
type Props = { entry: SymptomValue; former?: SymptomValue };

/** An entry of the diary */
export const SymptomCard = memo(({ entry, former }: Props) => {
  const t = useText();
  return (
    <View>
      <DayHeading time={entry.created_at} former={former?.created_at} />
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
          <Text numberOfLines={1} style={styles.time}>
            {hospitalTime(entry.updated_at).format(`${TIME}, ${DAY}`)}
          </Text>
        </View>
      </Card>
    </View>
  );
});

/**
 * The dot and the time keep their width while the name may shrink: on a narrow screen a long name
 * is cut to one line and the time stays readable.
 */
const styles = StyleSheet.create({
  card: { marginBottom: 12 },
  footer: { alignItems: 'center', flexDirection: 'row', gap: 8, marginTop: 4 },
  name: { ...textStyles.quiet, flexShrink: 1 },
  time: { ...textStyles.quiet, flexShrink: 0 },
  dot: { backgroundColor: Colors.neutral_40, borderRadius: 2, height: 4, width: 4 },
});
