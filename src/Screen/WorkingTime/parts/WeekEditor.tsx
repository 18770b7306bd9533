/*
 * Holds the doctor's working week as a form and shows it day by day. Every change, from a switch
 * or from the slot sheet, makes a new week out of the current one and passes it to the form, and
 * only the save button sends it. The stored week stays at hand for comparison: days that were on
 * and are off now show how many visits are still booked.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import type { ConsultingRoom } from '../../../api/records/appointments';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { FailureLine } from '../../../Components/forms/FailureLine';
import { useForm } from '../../../Components/forms/useForm';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { useText } from '../../../i18n/useText';
import { alert } from '../../../utils/alert';
import { Colors } from '../../../utils/colors';
import { showAlert } from '../../../utils/showAlert';
import { useSaveWorkingTime, useVisitsOn } from '../queries';
import {
  isRoomOn,
  newSlotOf,
  removeSlot,
  roomText,
  switchDay,
  switchRoom,
  type Week,
  type WeekdaySlots,
} from '../records';
import { type EditorStep, SlotEditor } from './SlotEditor';
import { WeekdaySlotItem } from './WeekdaySlotItem';

type Props = { rooms: ConsultingRoom[]; storedWeek: WeekdaySlots[] };

/** The doctor's week, which stays on the phone until he saves it as a whole. */
export const WeekEditor = ({ rooms, storedWeek }: Props) => {
  const t = useText();
  // Kept apart from the form, so a slot that is still being edited is neither part of the week nor
  // sent with it.
  const [step, setStep] = useState<EditorStep>();
  const saveWeek = useSaveWorkingTime(rooms);
  const { values, change, submit, isSaving, isLost } = useForm({
    initial: { ...storedWeek } as Week,
    draft: 'working time',
    about: () => ({ matter: 'SetupWorkingTimeSlot.title' }),
    save: (_, merge) => saveWeek(merge),
    // Words each day under its weekday number, such as "Monday: 07:00 - 11:00 Phòng tiêm".
    describe: (days) =>
      Object.fromEntries(
        Object.values(days).map((day) => {
          // Hours in a room that is off on this day are left out, since the doctor doesn't receive
          // there then.
          const times = day.Slots.filter(({ CR }) => isRoomOn(day, CR.ID)).map(
            ({ Start, End, CR }) => `${Start} - ${End} ${roomText(CR, rooms)}`,
          );
          // A day without open hours gets a dash, so its line is never blank after the colon.
          const text = times.join(', ') || '–';
          return [day.Weekday, `${t(`calendar.weekdayNames.${day.WeekdayName}`)}: ${text}`];
        }),
      ),
    onSaved: (_, leave) => {
      // The same words in every language.
      alert('Thông báo', 'Thiết lập lịch làm việc thành công', [{ text: 'OK' }]);
      leave();
    },
    onRefused: () => showAlert('SetupWorkingTimeSlot.notSaved'),
  });
  // Integer keys come back in ascending order, so this is the week by weekday number with Sunday,
  // 0, in front.
  const week = Object.values(values);
  // Spreading the array makes its positions the keys again. The week must therefore be passed
  // whole and in its own order, not in the order of display.
  const setWeek = (changed: WeekdaySlots[]) => change({ ...changed });
  // Goes by the stored week: a day that was off, then switched on and off again, doesn't count.
  // The lookup relies on each day standing at the position of its weekday number.
  const isSwitchedOff = ({ Weekday, WeekdayStatus }: WeekdaySlots) =>
    !WeekdayStatus && !!storedWeek[Weekday]?.WeekdayStatus;
  // The flag holds the request back until a day has been switched off; the function it returns
  // then counts the visits of a given weekday.
  const visitsOn = useVisitsOn(week.some(isSwitchedOff));

  // Moves Sunday to the end for display only. The handlers below go on working with `week`, whose
  // order still matches the weekday numbers.
  const [sunday, ...workdays] = week;
  return (
    <>
      <ScrollView>
        {[...workdays, ...(sunday ? [sunday] : [])].map((day, place) => (
          <WeekdaySlotItem
            key={day.Weekday}
            item={day}
            rooms={rooms}
            visits={isSwitchedOff(day) ? visitsOn(day.Weekday) : 0}
            isTop={place === 0}
            onChangeWeekdaySlot={(weekday, status) => setWeek(switchDay(week, weekday, status))}
            onChangeRoom={(room, status) => setWeek(switchRoom(week, day.Weekday, room, status))}
            onAddTimeSlot={() => setStep({ name: 'time', slot: newSlotOf(day) })}
            onPickDate={(slot, Index) => setStep({ name: 'time', slot: { ...slot, Index } })}
            onChangeCR={(slot, Index) => setStep({ name: 'room', slot: { ...slot, Index } })}
            onDeleteTimeSlot={({ Weekday }, index) => setWeek(removeSlot(week, Weekday, index))}
          />
        ))}
      </ScrollView>
      <BottomBar>
        {isLost ? <FailureLine tx="common.maybeUnsaved" style={{ paddingBottom: 12 }} /> : null}
        <PrimaryButton
          text="Lưu"
          onPress={submit}
          customStyle={{ backgroundColor: Colors.blue_primary, height: 60 }}
        />
      </BottomBar>
      <SlotEditor step={step} setStep={setStep} week={week} setWeek={setWeek} rooms={rooms} />
      {isSaving ? <LoadingOverlay /> : null}
    </>
  );
};
