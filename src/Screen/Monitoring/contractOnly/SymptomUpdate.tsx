/*
 * Sets up DayForm for the older screens: it supplies the header, the day format, the button for
 * other symptoms and a calendar in a dialog for choosing the day. DayForm owns the day and whether
 * the picker is visible; this component gets both through `renderPicker` and reports back through
 * `onClose` and `setDateValue`.
 */
import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { MonthCalendar } from '../../../Components/forms/MonthCalendar';
import BackTitleHeader from '../../../Components/headers/BackTitleHeader';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { DayForm } from '../symptoms/DayForm';

/** Asks yes or no for each symptom of a day, and stays open for the next day. */
export default function SymptomUpdate() {
  const { goBack } = useOwnScreen();
  const t = useText();

  return (
    <DayForm
      dayFormat={() => 'YYYY-MM-DD'}
      renderPicker={({ visible, onClose, setDateValue, day }) => (
        <DialogBox
          visible={visible}
          onClose={onClose}
          label={t('calendar.day')}
          style={{ padding: 8 }}
        >
          <MonthCalendar
            chosen={day}
            onChoose={(chosen) => {
              // A tap on a day is the whole choice, with no button to confirm it, so the dialog
              // must be closed here.
              onClose();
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
