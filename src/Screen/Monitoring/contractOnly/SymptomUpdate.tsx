import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { MonthCalendar } from '../../../Components/forms/MonthCalendar';
import BackTitleHeader from '../../../Components/headers/BackTitleHeader';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { toServerDay } from '../../../utils/dates';
import { usePlan } from '../plan';
import { DayForm } from '../symptoms/DayForm';
import { useAnsweredDay } from '../symptoms/useAnsweredDay';

/** Asks yes or no for each symptom of a day, and stays open for the next day. */
export default function SymptomUpdate() {
  const { goBack } = useOwnScreen();
  const t = useText();
  const plan = usePlan('common.alertContent.alertPersonDisease');
  const { pickedDay: _, ...answered } = useAnsweredDay(plan);

  return (
    <DayForm
      {...answered}
      key={toServerDay(answered.day)}
      plan={plan}
      dayFormat="YYYY-MM-DD"
      renderPicker={({ setDateValue, ...dialog }) => (
        <DialogBox {...dialog} label={t('calendar.day')} style={{ padding: 8 }}>
          <MonthCalendar
            chosen={answered.day}
            onChoose={(chosen) => {
              dialog.onClose();
              setDateValue(chosen);
            }}
          />
        </DialogBox>
      )}
      title="SymptomUpdate.title"
      header={<BackTitleHeader tx="SymptomUpdate.title" onClose={goBack} />}
      other={{ tx: 'SymptomUpdate.otherSymptom', icon: Images.ADD_CIRCLE }}
      hasChoices
      staysOpen
    />
  );
}
