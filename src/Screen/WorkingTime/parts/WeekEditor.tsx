import { usePreventRemove } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import type { ConsultingRoom } from '../../../api/records/appointments';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { useText } from '../../../i18n/useText';
import { goBack } from '../../../navigation/navigationService';
import { alert } from '../../../utils/alert';
import { Colors } from '../../../utils/colors';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { useUnloadQuestion } from '../../../utils/useUnloadQuestion';
import { useUnsavedGuard } from '../../../utils/useUnsavedGuard';
import { useSaveWorkingTime } from '../queries';
import { newSlotOf, removeSlot, switchDay, type WeekdaySlots } from '../records';
import { type EditorStep, SlotEditor } from './SlotEditor';
import { WeekdaySlotItem } from './WeekdaySlotItem';

type Props = { rooms: ConsultingRoom[]; storedWeek: WeekdaySlots[] };

/** The doctor's week, which stays on the phone until he saves it as a whole. */
export const WeekEditor = ({ rooms, storedWeek }: Props) => {
  const t = useText();
  const [week, setWeek] = useState(storedWeek);
  const [step, setStep] = useState<EditorStep>();
  const { mutateAsync, isPending, isSuccess } = useSaveWorkingTime(rooms);
  useUnsavedGuard(week !== storedWeek && !isPending && !isSuccess);

  const save = useOneAtATime(() =>
    mutateAsync(week).catch(() => alert(t('common.alert'), t('SetupWorkingTimeSlot.notSaved'))),
  );

  useEffect(() => {
    if (!isSuccess) return;
    alert('Thông báo', 'Thiết lập lịch làm việc thành công', [{ text: 'OK' }]);
    goBack();
  }, [isSuccess]);

  const [sunday, ...workdays] = week;
  return (
    <>
      <ScrollView>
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
      <BottomBar>
        <PrimaryButton
          text="Lưu"
          onPress={save}
          customStyle={{ backgroundColor: Colors.blue_primary, height: 60 }}
        />
      </BottomBar>
      <SlotEditor step={step} setStep={setStep} week={week} setWeek={setWeek} rooms={rooms} />
      {isPending ? <Saving /> : null}
    </>
  );
};

/** Only the answer says whether the week is kept: until then nothing leads away from it. */
const Saving = () => {
  usePreventRemove(true, () => {});
  useUnloadQuestion(true);
  return <LoadingOverlay />;
};
