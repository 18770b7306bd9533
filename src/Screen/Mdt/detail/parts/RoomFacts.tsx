/*
 * Shows a room's name, meeting time, place and web link, for MDT rooms and plain meetings alike.
 * The time is that of the coming meeting unless the caller names a day, and it is worked out again
 * on each render. The link is built from the room's name and the server address for the current
 * environment, and can be copied.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { MeetingSchedule } from '../../../../api/records/mdtRooms';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { isDevelopment } from '../../../../session/currentSession';
import { Colors } from '../../../../utils/colors';
import { copyText } from '../../../../utils/copyText';
import { localTime } from '../../../../utils/dates';
import { settings } from '../../../../utils/settings';
import { DAY } from '../../../../utils/timeFormats';
import { useTimePassing } from '../../../../utils/useTimePassing';
import { weekdayNames } from '../../../../utils/week';
import { Fact } from '../../parts/Fact';
import { comingMeetingDay, startText } from '../../records';

/**
 * The least that a room must offer to be shown here; the nested name is optional, and without it
 * there is no link.
 */
export type SomeRoom = MeetingSchedule & { room?: { room_name?: string } };

/** "Thứ 2 (01/01/2024 - 08:00)" */
const useTimeText = (room: SomeRoom, chosen?: string | Date) => {
  // A hook, although it is called inside the JSX of RoomFacts: that call must stay unconditional.
  const t = useText();
  const { date, start_time } = room;
  // Called for its effect alone: without a render as time passes, a page left open would go on
  // showing a meeting that is over.
  useTimePassing('minute');
  const day = chosen ? localTime(chosen) : comingMeetingDay(room);
  // An empty start time is filtered out, so the text is "01/01/2024" and not "01/01/2024 - ".
  const time = [day.format(DAY), startText(start_time)].filter(Boolean).join(' - ');
  // A room without a date gets no weekday and no brackets. Days count from Sunday as 0, so 1
  // January 2024, a Monday, looks up index 1; weekdayNames must keep that order.
  const weekday = date && weekdayNames[day.day()];
  return weekday ? `${t(`calendar.dayNames.${weekday}`)} (${time})` : time;
};

type Props = {
  room: SomeRoom;
  /** The day to show, if not that of the next meeting */
  day?: string | Date;
};

/** What the room is called, when and where it meets. */
export const RoomFacts = ({ room, day }: Props) => (
  <View style={styles.facts}>
    <Fact tx="DisciplinaryDetailScreen.mdtName" value={room.name} />
    <Fact tx="DisciplinaryDetailScreen.mdtTime" value={useTimeText(room, day)} />
    <Fact tx="DisciplinaryDetailScreen.mdtLocation" value={room.location} />
    <WebLink name={room.room?.room_name} />
  </View>
);

/** A link that opens the room in any browser */
const WebLink = ({ name }: { name?: string }) => {
  // The label stays without a value, so the row doesn't vanish from the list.
  if (!name) return <Fact tx="DisciplinaryDetailScreen.mdtLink" />;

  const link = `${isDevelopment() ? settings.devMeetingURL : settings.meetingURL}/#/meet/${name}`;

  // The address is cut to one line on screen, but the button copies all of it.
  return (
    <Fact tx="DisciplinaryDetailScreen.mdtLink">
      <View style={styles.link}>
        <Text numberOfLines={1} style={styles.address}>
          {link}
        </Text>
        <Touchable onPress={() => void copyText(link)} style={styles.copy}>
          <Image source={Images.COPY_LINK} resizeMode="contain" style={styles.icon} />
          <TranslatedText tx="DisciplinaryDetailScreen.copyLink" style={textStyles.link} />
        </Touchable>
      </View>
    </Fact>
  );
};

/**
 * The negative margin takes back 16 of the copy button's 44 points, so the touch area stays large
 * while the row takes up about 28.
 */
const styles = StyleSheet.create({
  facts: { gap: 16 },
  link: { alignItems: 'center', flexDirection: 'row', gap: 12, marginVertical: -8 },
  address: {
    ...textStyles.text,
    color: Colors.blue_primary,
    flex: 1,
    textDecorationLine: 'underline',
  },
  copy: { alignItems: 'center', flexDirection: 'row', gap: 6, minHeight: 44 },
  icon: { height: 20, width: 20 },
});
