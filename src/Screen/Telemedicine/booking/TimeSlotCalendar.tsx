import { type ComponentRef, type ReactNode, useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { AppointmentTimeSlot } from '../../../api/records/appointments';
import { MonthCalendar } from '../../../Components/forms/MonthCalendar';
import { useBringIntoSight } from '../../../Components/forms/useBringIntoSight';
import { Loaded, type Loading } from '../../../Components/lists/Loaded';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { Colors, getColor } from '../../../utils/colors';
import { localTime } from '../../../utils/dates';
import { normalize } from '../../../utils/normalize';
import { nomralizeString } from '../../../utils/text';
import { DAY } from '../../../utils/timeFormats';
import { useHospitalToday } from '../../../utils/useHospitalToday';
import { hoursText, isSameSlot } from './records';

type Props = {
  chosen: AppointmentTimeSlot | null;
  onChoose: (slot: AppointmentTimeSlot | null) => void;
  day?: Date;
  onChooseDay: (day: Date) => void;
  /** Its free times are below the month, also before the doctor has chosen a day. */
  shownDay: Date;
  slots: Loading<AppointmentTimeSlot[]>;
  /** Why no day has any */
  obstacle?: ReactNode;
};

/** A month to choose the day from, and the free times of that day. */
export const TimeSlotCalendar = (props: Props) => {
  const today = useHospitalToday();
  // Left open overnight, it would go on showing a month that may be over.
  return <Picker key={today.toDateString()} {...props} />;
};

const Picker = ({ chosen, onChoose, day, onChooseDay, shownDay, slots, obstacle }: Props) => {
  const t = useText();
  const { data = [], error, isFetching } = slots;

  const times = useRef<ComponentRef<typeof View>>(null);
  const isAwaited = useRef(false);
  const bringIntoSight = useBringIntoSight();
  // They stand below the month, where the doctor wouldn't see that his tap has done something.
  useEffect(() => {
    if (!isAwaited.current || isFetching) return;
    isAwaited.current = false;
    bringIntoSight(times.current);
  });

  const chooseDay = (date: Date) => {
    isAwaited.current = true;
    onChoose(null);
    onChooseDay(date);
  };

  const chooseTime = (slot: AppointmentTimeSlot) => {
    onChoose(slot);
    $amp.logEvent('Pick Time Slot', { Screen: 'Telemed', 'Time Value': hoursText(slot) });
  };

  return (
    <View style={styles.picker}>
      <MonthCalendar only="coming" chosen={day} onChoose={chooseDay} />
      <View ref={times} style={styles.times}>
        <Text style={textStyles.strong}>
          {nomralizeString(localTime(shownDay).format(`dddd, ${DAY}`))}
        </Text>
        <Loaded
          isPart
          // Times that may be gone by now aren't offered.
          query={{ ...slots, data: isFetching || error ? undefined : data }}
          empty={<Text style={styles.empty}>{obstacle ?? t('components.noEmptyTime')}</Text>}
        >
          {(free) => <TimeSlots slots={free} chosen={chosen} onChoose={chooseTime} />}
        </Loaded>
      </View>
    </View>
  );
};

const SLOTS_IN_A_ROW = 6;

type TimeSlotsProps = {
  slots: AppointmentTimeSlot[];
  chosen: AppointmentTimeSlot | null;
  onChoose: (slot: AppointmentTimeSlot) => void;
};

const TimeSlots = ({ slots, chosen, onChoose }: TimeSlotsProps) => {
  const t = useText();
  return (
    <ScrollView horizontal style={styles.band} contentContainerStyle={styles.inBand}>
      <View role="radiogroup" aria-label={t('AppointmentCreate.selectTime')} style={styles.slots}>
        {slots.map((slot) => {
          const isChosen = isSameSlot(slot, chosen);
          return (
            <Pressable
              key={slot.id}
              role="radio"
              aria-checked={isChosen}
              onPress={() => onChoose(slot)}
              style={[styles.slot, isChosen && styles.chosenSlot]}
            >
              <Text style={[styles.hours, isChosen && styles.chosenHours]}>{hoursText(slot)}</Text>
            </Pressable>
          );
        })}
      </View>
    </ScrollView>
  );
};

const SLOT_WIDTH = normalize(112);
const GAP = 8;
/** The margins of a form. The row of times extends into them, to show that it can be scrolled. */
const SIDE = 16;

const styles = StyleSheet.create({
  picker: { gap: 20 },
  times: { gap: 12 },
  empty: { ...textStyles.quiet, textAlign: 'center' },
  band: { marginHorizontal: -SIDE },
  inBand: { paddingHorizontal: SIDE },
  slots: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: GAP,
    width: SLOTS_IN_A_ROW * (SLOT_WIDTH + GAP),
  },
  slot: {
    alignItems: 'center',
    borderColor: Colors.blue_6,
    borderRadius: 8,
    borderWidth: 1,
    height: 44,
    justifyContent: 'center',
    width: SLOT_WIDTH,
  },
  chosenSlot: { backgroundColor: getColor('main-color') },
  hours: { ...textStyles.text, color: Colors.blue_6 },
  chosenHours: { color: Colors.white },
});
