/*
 * Shows one coming meeting as a card with its start, its days, its title and, if there is one, its
 * workspace. The way it repeats decides what stands for the day: a word for daily, weekday and
 * word for weekly, else the date. A press logs the event and then opens the detail screen, with
 * the whole item as its param.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { UpcomingMeeting } from '../../../api/records/workspaces';
import { TimedCard } from '../../../Components/lists/TimedCard';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { localTime } from '../../../utils/dates';
import { nomralizeString } from '../../../utils/text';
import { SHORT_DAY } from '../../../utils/timeFormats';
import { logMdtEvent } from '../logMdtEvent';
import { DAILY, startText, WEEKLY } from '../records';

/**
 * The item's `type` for a plain meeting; any other type opens as a case meeting, with `is_meeting`
 * false.
 */
const MEETING = 1;

/** Vietnamese in every language, as on the hospital's own plan. */
const weekdayOf = (date?: string) =>
  date && nomralizeString(localTime(date).locale('vi').format('dddd'));

/** A coming meeting or case meeting: when it is, what it is about, and where. */
export const ComingMeeting = ({ item }: { item: UpcomingMeeting }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { time, date, repeat_type, title, workspace_name } = item;

  const open = () => {
    logMdtEvent('Open MTD room', 'Home', item);
    navigate('DisciplinaryDetailScreen', { item, is_meeting: item.type === MEETING });
  };
  // Entries may be undefined when the date is missing, and the card then shows the rest. A weekly
  // meeting dated 2024-03-09 gives 'Thứ bảy' and the word for weekly; without a date, that word
  // alone.
  const days = () => {
    if (repeat_type === DAILY) return [t('calendar.everyDay')];
    if (repeat_type === WEEKLY) return [weekdayOf(date), t('calendar.everyWeek')];
    return [date && localTime(date).format(SHORT_DAY)];
  };

  return (
    <TimedCard
      time={startText(time)}
      days={days()}
      longestDay={t('calendar.everyWeek')}
      onPress={open}
    >
      <View style={styles.what}>
        <Text numberOfLines={2} style={textStyles.strong}>
          {title}
        </Text>
        {workspace_name ? (
          <Text numberOfLines={1} style={styles.workspace}>
            {workspace_name}
          </Text>
        ) : null}
      </View>
    </TimedCard>
  );
};

const styles = StyleSheet.create({
  what: { alignItems: 'flex-start', flex: 1, gap: 6, paddingLeft: 12, paddingRight: 8 },
  workspace: {
    ...textStyles.caption,
    color: Colors.blue_primary,
    backgroundColor: Colors.primary_50,
    borderRadius: 6,
    maxWidth: '100%',
    overflow: 'hidden',
    paddingHorizontal: 6,
    paddingVertical: 3,
  },
});
