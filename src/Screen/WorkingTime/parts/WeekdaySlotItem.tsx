/*
 * Shows one day of the working week: its switch, the slots that follow that switch, and then the
 * rooms that have a switch of their own, each with its slots. It holds no state; every press is
 * reported to the caller, which changes the week and passes the day in again. Short notes tell of
 * a day that is on without any usable hours and of visits still booked on a day being switched
 * off.
 */
import { Fragment } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ConsultingRoom } from '../../../api/records/appointments';
import type { Id } from '../../../api/records/values';
import { IconButton } from '../../../Components/buttons/IconButton';
import { Touchable } from '../../../Components/buttons/Touchable';
import { AppSwitch } from '../../../Components/forms/AppSwitch';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { isRoomOn, roomText, switchOf, type WeekdaySlots, type WorkingTimeSlot } from '../records';

/**
 * The index is the slot's place among all slots of the day, not among those shown beneath one
 * room. The caller changes and removes slots by it.
 */
type OnSlot = (slot: WorkingTimeSlot, index: number) => void;

type Props = {
  item: WeekdaySlots;
  /** All in which the doctor receives */
  rooms: ConsultingRoom[];
  /** How many are still booked on such days, now that the doctor switches them off */
  visits: number;
  /**
   * Leaves out the dividing line, which would otherwise stand above the first day.
   */
  isTop: boolean;
  onChangeWeekdaySlot: (weekday: number, status: 0 | 1) => void;
  /**
   * Concerns this room on this day alone, so no weekday is passed; the caller adds it.
   */
  onChangeRoom: (room: Id, status: 0 | 1) => void;
  onAddTimeSlot: (weekday: number) => void;
  onPickDate: OnSlot;
  onChangeCR: OnSlot;
  onDeleteTimeSlot: OnSlot;
};

/** A day of the week with its switch and, while it is on, its slots. */
export const WeekdaySlotItem = ({
  item,
  rooms,
  visits,
  isTop,
  onChangeWeekdaySlot,
  onChangeRoom,
  onAddTimeSlot,
  onPickDate,
  onChangeCR,
  onDeleteTimeSlot,
}: Props) => {
  const t = useText();
  // A room in `OwnSwitches` differs from the day or may do so. Its row appears only while the day
  // is on and the room has at least one slot in it, so deleting the last slot also takes the
  // switch off the screen.
  const { Weekday, WeekdayStatus, Slots, OwnSwitches } = item;
  const name = t(`calendar.weekdayNames.${item.WeekdayName}`);
  // The day's switch rules over the rooms' own: while it is off, neither slots nor room switches
  // are shown, though the slots remain in the week.
  const isOn = WeekdayStatus > 0;
  /** Of one room, or of all that follow the day's switch */
  const slotsOf = (room?: Id) =>
    Slots.map((slot, index) => {
      // Without an own switch this is undefined, which equals the missing argument of `slotsOf()`,
      // so such slots fall into the first group. With slots in rooms 7 and 8 and an own switch for
      // 8, `slotsOf()` shows the first and `slotsOf(8)` the second, which still reports index 1
      // because unmatched slots are passed over, not filtered out beforehand.
      const own = switchOf(item, slot.CR.ID);
      return own?.CR.ID === room ? (
        <TimeSlotItem
          key={`${slot.CR.ID} ${slot.Start} ${slot.End}`}
          item={slot}
          room={roomText(slot.CR, rooms)}
          isOff={own?.Status === 0}
          onPickDate={() => onPickDate(slot, index)}
          onChangeCR={() => onChangeCR(slot, index)}
          onDeleteTimeSlot={() => onDeleteTimeSlot(slot, index)}
        />
      ) : null;
    });

  // The hint about missing hours depends on open rooms and not on the number of slots. If the only
  // slot left is in a room that is switched off, the hint is shown although that slot is still
  // listed.
  return (
    <View role="group" aria-label={name} style={[styles.day, !isTop && styles.border]}>
      <View style={styles.line}>
        <Text style={[styles.name, !isOn && styles.off]}>{name}</Text>
        {isOn ? (
          <IconButton
            icon={Images.ADD_BLUE}
            label={`${t('common.add')}: ${name}`}
            onPress={() => onAddTimeSlot(Weekday)}
            style={styles.button}
          />
        ) : null}
        <AppSwitch
          aria-label={name}
          value={isOn}
          onValueChange={(value) => onChangeWeekdaySlot(Weekday, value ? 1 : 0)}
        />
      </View>
      {isOn ? slotsOf() : null}
      {isOn
        ? OwnSwitches.filter(({ CR }) => Slots.some((slot) => slot.CR.ID === CR.ID)).map(
            ({ CR, Status }) => (
              <Fragment key={CR.ID}>
                <View style={styles.line}>
                  <Text style={[styles.room, !Status && styles.off]}>{roomText(CR, rooms)}</Text>
                  <AppSwitch
                    aria-label={`${name}, ${roomText(CR, rooms)}`}
                    value={Status > 0}
                    onValueChange={(value) => onChangeRoom(CR.ID, value ? 1 : 0)}
                  />
                </View>
                {slotsOf(CR.ID)}
              </Fragment>
            ),
          )
        : null}
      {isOn && !Slots.some(({ CR }) => isRoomOn(item, CR.ID)) ? (
        <TranslatedText tx="SetupWorkingTimeSlot.noHours" style={textStyles.quiet} />
      ) : null}
      {visits > 0 ? (
        <TranslatedText
          tx="SetupWorkingTimeSlot.stillBooked"
          option={{ count: visits }}
          style={textStyles.quiet}
        />
      ) : null}
    </View>
  );
};

type SlotProps = {
  /**
   * Only read for its times here; the room comes separately as a finished text.
   */
  item: WorkingTimeSlot;
  room: string;
  /** Nobody can be booked then. */
  isOff: boolean;
  /**
   * These three are already bound to the slot and its index, so the row needs to know neither.
   */
  onPickDate: () => void;
  onChangeCR: () => void;
  onDeleteTimeSlot: () => void;
};

const TimeSlotItem = ({
  item,
  room,
  isOff,
  onPickDate,
  onChangeCR,
  onDeleteTimeSlot,
}: SlotProps) => {
  const t = useText();
  // Also part of the delete button's label, which tells the otherwise equal icons of a day apart
  // for a screen reader.
  const range = `${item.Start} - ${item.End}`;
  return (
    <View style={styles.line}>
      <Box text={range} isOff={isOff} onPress={onPickDate} />
      <Box text={room} isOff={isOff} onPress={onChangeCR} isWide />
      <IconButton
        icon={Images.TRASH_BLUE}
        label={`${t('common.delete')}: ${range}`}
        onPress={onDeleteTimeSlot}
        style={[styles.button, styles.trash]}
      />
    </View>
  );
};

const Box = ({
  text,
  isOff,
  onPress,
  isWide,
}: {
  text: string;
  /**
   * Only greys the text. The box can still be pressed, so hours in a closed room can be changed or
   * moved.
   */
  isOff: boolean;
  onPress: () => void;
  /**
   * Takes the width that the time and the delete button leave over, so long room names get the
   * most space.
   */
  isWide?: boolean;
}) => (
  <Touchable onPress={onPress} style={[styles.box, isWide && styles.wide]}>
    <Text numberOfLines={2} style={[styles.boxText, isOff && styles.off]}>
      {text}
    </Text>
  </Touchable>
);

/**
 * The negative margin of `trash` takes back the gap of 8 in a line, so its touch area of 44 by 44
 * adjoins the room's box without narrowing it further.
 */
const styles = StyleSheet.create({
  day: { gap: 8, marginHorizontal: 16, paddingVertical: 10 },
  border: { borderTopColor: Colors.gray_300, borderTopWidth: 1 },
  line: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  name: { ...textStyles.heading, flex: 1 },
  room: { ...textStyles.strong, flex: 1 },
  off: { color: Colors.gray_405 },
  button: { height: 44, width: 44 },
  trash: { marginHorizontal: -8 },
  box: {
    borderColor: Colors.gray_300,
    borderRadius: 10,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 10,
  },
  wide: { flex: 1 },
  boxText: { ...textStyles.quiet, color: Colors.neutral_90, fontVariant: ['tabular-nums'] },
});
