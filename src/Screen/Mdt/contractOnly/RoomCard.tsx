/*
 * Shows a room as a card with its time, its rhythm and its name, plus whatever the parent puts
 * below. The line on top joins the starting time with a text for how often the room meets, worked
 * out from the repeat type and the date.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { MeetingSchedule } from '../../../api/records/mdtRooms';
import { Card } from '../../../Components/frame/Card';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { localTime } from '../../../utils/dates';
import { DAY } from '../../../utils/timeFormats';
import { weekdayNames } from '../../../utils/week';
import { DAILY, startText, WEEKLY } from '../records';

/**
 * Without onPress the card has no action of its own, which suits a parent that puts a button into
 * children.
 */
type Props = { room: MeetingSchedule; onPress?: () => void; children?: ReactNode };

/** When a room meets, and what it is called */
export const RoomCard = ({ room, onPress, children }: Props) => {
  const t = useText();
  const { name, start_time, repeat_type, date } = room;

  const repetition = () => {
    const day = localTime(date);
    // For 2020-03-09, a Monday, day() is 1, and the name at that index completes the translation
    // key.
    const weekday = weekdayNames[day.day()];
    if (repeat_type === DAILY) return t('calendar.everyDay');
    if (repeat_type === WEEKLY && weekday)
      return `${t(`calendar.dayNames.${weekday}`)} ${t('calendar.everyWeek').toLowerCase()}`;
    // Reached by meetings that don't repeat, and by weekly ones for which no weekday was found.
    return day.format(DAY);
  };

  // The filter drops an empty part, so a room without a time shows no stray comma.
  return (
    <Card onPress={onPress} style={styles.card}>
      <View style={styles.when}>
        <Image source={Images.APPT_CLOCK} resizeMode="contain" style={styles.clock} />
        <Text style={textStyles.quiet}>
          {[startText(start_time), repetition()].filter(Boolean).join(', ')}
        </Text>
      </View>
      <Text numberOfLines={2} style={textStyles.heading}>
        {name}
      </Text>
      {children}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 10, marginHorizontal: 16, marginTop: 12 },
  when: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  clock: { height: 18, width: 18 },
});
