import { Images } from '../../../Image/Images';
import { toServerDay } from '../../../utils/dates';
import { DatePickerModal } from '../parts/DatePickerModal';
import { usePlan } from '../plan';
import { DayForm } from './DayForm';
import { useAnsweredDay } from './useAnsweredDay';

/** Whether the patient had each symptom on one day: today, until another one is picked. */
export default function AddSymptom() {
  const plan = usePlan('common.alertContent.alertPersonDisease');
  const { pickedDay, ...answered } = useAnsweredDay(plan);

  return (
    <DayForm
      {...answered}
      key={toServerDay(answered.day)}
      plan={plan}
      dayFormat={pickedDay ? '[00:00] YYYY-MM-DD' : 'HH:mm DD-MM-YYYY'}
      renderPicker={(picker) => <DatePickerModal {...picker} pickedDay={pickedDay} />}
      title="SymptomDetail.add"
      other={{ tx: 'SettingParameter.symptom', icon: Images.ADD }}
    />
  );
}
