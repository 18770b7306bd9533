import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ConsultingRoom } from '../../../api/records/appointments';
import { LoadingOverlay } from '../../../Components/Loading/LoadingOverlay';
import { PrimaryButton } from '../../../Components/PrimaryButton';
import { useText } from '../../../i18n/useText';
import { alert } from '../../../utils/alert';
import { Colors } from '../../../utils/colors';
import { useUnsavedGuard } from '../../../utils/useUnsavedGuard';
import { useSaveWorkingTime } from '../queries';
import { newSlotOf, removeSlot, switchDay, type WeekdaySlots } from '../records';
import { type EditorStep, SlotEditor } from './SlotEditor';
import { WeekdaySlotItem } from './WeekdaySlotItem';

type Props = { rooms: ConsultingRoom[]; storedWeek: WeekdaySlots[] };

/** The doctor's week, which stays on the phone until he saves it as a whole. */
export const WeekEditor = ({ rooms, storedWeek }: Props) => {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const [week, setWeek] = useState(storedWeek);
  const [step, setStep] = useState<EditorStep>();
  const { mutate, isPending } = useSaveWorkingTime(rooms);
  const leaveSaved = useUnsavedGuard(week !== storedWeek);

  const save = () =>
    mutate(week, {
      onSuccess: () => {
        alert('Thông báo', 'Thiết lập lịch làm việc thành công', [{ text: 'OK' }]);
        leaveSaved();
      },
      onError: () => alert(t('common.alert'), t('SetupWorkingTimeSlot.notSaved')),
    });

  const [sunday, ...workdays] = week;
  return (
    <>
      <ScrollView contentContainerStyle={styles.week}>
        {[...workdays, ...(sunday ? [sunday] : [])].map((day, place) => (
          <WeekdaySlotItem
            key={day.Weekday}
            item={day}
            isTop={place === 0}
            onChangeWeekdaySlot={(weekday, status) => setWeek(switchDay(week, weekday, status))}
            onAddTimeSlot={() => setStep({ name: 'time', slot: newSlotOf(day) })}
            onPickDate={(slot, Index) => setStep({ name: 'time', slot: { ...slot, Index } })}
            onChangeCR={(slot, Index) => setStep({ name: 'room', slot: { ...slot, Index } })}
            onDeleteTimeSlot={({ Weekday }, index) => setWeek(removeSlot(week, Weekday, index))}
          />
        ))}
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: bottom + 16 }]}>
        <PrimaryButton text="Lưu" disabled={isPending} onPress={save} customStyle={styles.save} />
      </View>
      <SlotEditor step={step} setStep={setStep} week={week} setWeek={setWeek} rooms={rooms} />
      {isPending ? <LoadingOverlay /> : null}
    </>
  );
};

const styles = StyleSheet.create({
  week: { paddingBottom: 16 },
  footer: { paddingHorizontal: 16, paddingTop: 16 },
  save: { backgroundColor: Colors.blue_primary, height: 60 },
});
