/*
 * Sets up the shared day form with boxes to tick that closes once saved; a picked day is sent with
 * a literal 00:00, an unpicked one with its own time.
 */
import { Images } from '../../../Image/Images';
import { DatePickerModal } from '../parts/DatePickerModal';
import { DayForm } from './DayForm';

/** Ticks what the patient had on a day. */
export default function AddSymptom() {
  return (
    <DayForm
      dayFormat={(isPicked) => (isPicked ? '[00:00] YYYY-MM-DD' : 'HH:mm DD-MM-YYYY')}
      renderPicker={({ day: _, ...picker }) => <DatePickerModal {...picker} />}
      title="SymptomDetail.add"
      other={{ tx: 'SettingParameter.symptom', icon: Images.ADD }}
    />
  );
}
