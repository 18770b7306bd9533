import { useState } from 'react';
import { Images } from '../../../Image/Images';
import { toServerDay } from '../../../utils/dates';
import { DatePickerModal } from '../parts/DatePickerModal';
import { usePlan } from '../plan';
import { DayForm, unsavedDay } from './DayForm';

/** Whether the patient had each symptom on one day: today, until another one is picked. */
export default function AddSymptom() {
  const plan = usePlan('common.alertContent.alertPersonDisease');
  const [openedAt] = useState(() => new Date());
  const [pickedDay, setPickedDay] = useState(() => unsavedDay(plan));
  const day = pickedDay ?? openedAt;

  return (
    <DayForm
      key={toServerDay(day)}
      plan={plan}
      day={day}
      dayFormat={pickedDay ? '[00:00] YYYY-MM-DD' : 'HH:mm DD-MM-YYYY'}
      onPickDay={setPickedDay}
      renderPicker={(picker) => <DatePickerModal {...picker} pickedDay={pickedDay} />}
      title="SymptomDetail.add"
      other={{ tx: 'SettingParameter.symptom', icon: Images.ADD }}
    />
  );
}
