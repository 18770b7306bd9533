/*
 * Lays out a week as a grid that scrolls both ways: a vertical scroll view holds the hour labels
 * and, beside them, a horizontal one with the grid lines, the event cards and the bar of the
 * present time. The row of weekdays is a third scroll view above them, which the user can't move;
 * it copies each horizontal move of the days. Sizes and colours reach the parts below through two
 * contexts. Once the content has a size, the table jumps to the first event of the groups and, at
 * the weekend, to the last days.
 */
import { useMemo, useRef, useState } from 'react';
import {
  Animated,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { underButton } from '../../../../Components/buttons/FloatingButton';
import { textStyles } from '../../../../Components/texts/textStyles';
import { hospitalNow } from '../../../../utils/hospitalClock';
import { columnOf } from '../../../../utils/week';
import { EventCards } from './EventCards';
import { GridLines } from './GridLines';
import { NowLine } from './NowLine';
import {
  type Configs,
  ConfigsContext,
  configsOf,
  eventsOfGroups,
  hoursOf,
  THEME,
  ThemeContext,
  type TimeTableEvent,
  type TimeTableEventGroup,
} from './records';
import { WeekdayText } from './WeekdayText';

type Props = {
  events?: TimeTableEvent[];
  /** Takes the place of `events`. */
  eventGroups?: TimeTableEventGroup[];
  eventOnPress?: (event: TimeTableEvent) => void;
  configs?: Partial<Configs>;
  theme?: Partial<typeof THEME>;
  /**
   * Used for `eventGroups` alone; plain events bring their own `color`.
   */
  eventColors?: string[];
  headerStyle?: StyleProp<ViewStyle>;
  disableHeader?: boolean;
  disableTicker?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** With groups the table has a column for each of their days. */
const withDaysOf = (events: TimeTableEvent[], given?: Partial<Configs>) => {
  // A given `numOfHours` is dropped, so that the height of the grid follows from the hours: 7 to
  // 20 gives 14 rows.
  const configs = configsOf({ ...given, numOfHours: undefined });
  // Several events on one day count once, and the result can only widen the table: six different
  // days make 5 columns 6, while two leave them at 5.
  const days = new Set(events.map(({ day }) => day)).size;
  return { ...configs, numOfDays: Math.max(days, configs.numOfDays) };
};

/** This week, with days side by side and hours running down. */
export const TimeTable = ({
  events = [],
  eventGroups,
  eventOnPress,
  configs: given,
  theme: givenTheme,
  eventColors,
  headerStyle,
  disableHeader,
  disableTicker,
  contentContainerStyle,
}: Props) => {
  // Stays undefined without `eventGroups`, which is how the code below tells the two kinds of
  // input apart. The cards are built again when either list is a new object, even one with the
  // same content.
  const grouped = useMemo(
    () => eventGroups && eventsOfGroups(eventGroups, eventColors),
    [eventGroups, eventColors],
  );
  const configs = grouped ? withDaysOf(grouped, given) : configsOf(given);
  const { startHour, endHour, numOfDays, numOfHours, timeTicksWidth } = configs;
  const { cellWidth, cellHeight } = configs;
  const theme = useMemo(() => ({ ...THEME, ...givenTheme }), [givenTheme]);

  // Handles for moving the three scroll views from code; each is null until its view is mounted,
  // and `header` stays null with `disableHeader`.
  const header = useRef<ScrollViewInstance>(null);
  const hours = useRef<ScrollViewInstance>(null);
  const days = useRef<ScrollViewInstance>(null);
  // Made once and kept for the life of the table: the scroll event writes the vertical offset into
  // this one value, and `EventCards` gets the same one.
  const [scrolled] = useState(() => new Animated.Value(0));

  const showFirstEvent = () => {
    // `Math.min` of an empty list is Infinity, which is no offset to scroll to. Plain events leave
    // the table at its top.
    if (!grouped?.length) return;
    // In hours below the top row: a first event at 08:30 with a `startHour` of 7 gives 1.5, so one
    // and a half cells.
    const first = Math.min(...grouped.map(({ startTime }) => hoursOf(startTime))) - startHour;
    hours.current?.scrollTo({ y: first * cellHeight, animated: false });
  };

  const showWeekend = () => {
    // Columns 6 and 7 are Saturday and Sunday.
    const isWeekend = columnOf(hospitalNow()) > 5;
    // Moving two columns on brings 3 to 7 into view when five of seven fit the page. A table of
    // groups with five days or fewer has no weekend to show.
    if (isWeekend && !(grouped && numOfDays <= 5))
      days.current?.scrollTo({ x: 2 * cellWidth, animated: false });
  };

  const ticks = Array.from({ length: endHour - startHour }, (_, index) => startHour + index);
  // Counted from 1, as `day` is in an event.
  const columns = Array.from({ length: numOfDays }, (_, index) => index + 1);

  return (
    <ConfigsContext value={configs}>
      <ThemeContext value={theme}>
        <View style={[styles.table, contentContainerStyle]}>
          {disableHeader ? null : (
            <View style={[styles.header, headerStyle]}>
              <View style={{ width: timeTicksWidth }} />
              <ScrollView
                ref={header}
                horizontal
                scrollEnabled={false}
                showsHorizontalScrollIndicator={false}
              >
                {columns.map((column) => (
                  <WeekdayText key={column} column={column} width={cellWidth} />
                ))}
              </ScrollView>
            </View>
          )}
          <Animated.ScrollView
            ref={hours}
            onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], {
              useNativeDriver: true,
            })}
            scrollEventThrottle={16}
            showsVerticalScrollIndicator={false}
            onContentSizeChange={showFirstEvent}
            style={styles.body}
            contentContainerStyle={styles.content}
          >
            <View style={{ width: timeTicksWidth }}>
              {ticks.map((hour) => (
                <View key={hour} style={{ height: cellHeight }}>
                  <Text style={styles.tick}>{`${String(hour).padStart(2, '0')}:00`}</Text>
                </View>
              ))}
            </View>
            <ScrollView
              ref={days}
              horizontal
              showsHorizontalScrollIndicator={false}
              onContentSizeChange={showWeekend}
              onScroll={({ nativeEvent }) =>
                header.current?.scrollTo({ x: nativeEvent.contentOffset.x, animated: false })
              }
              scrollEventThrottle={16}
            >
              <View style={{ height: numOfHours * cellHeight, width: cellWidth * numOfDays }}>
                <GridLines />
                <EventCards events={grouped ?? events} onPress={eventOnPress} scrolled={scrolled} />
                {disableTicker ? null : <NowLine />}
              </View>
            </ScrollView>
          </Animated.ScrollView>
        </View>
      </ThemeContext>
    </ConfigsContext>
  );
};

const styles = StyleSheet.create({
  table: { flex: 1 },
  header: { flexDirection: 'row', height: 60 },
  body: { flex: 1, marginTop: 10 },
  content: { ...underButton, flexDirection: 'row', paddingTop: 12 },
  tick: { ...textStyles.quiet, lineHeight: 16, marginTop: -8, textAlign: 'center' },
});
