import type { PersonSymptom } from '../../../api/records/monitoring';
import type { GivenId } from '../../../api/records/values';
import { useText } from '../../../i18n/useText';
import { authorText } from '../../../utils/authorText';
import { MonitorRow } from '../parts/MonitorRow';
import { switchText } from '../parts/switchText';
import { useMonitorTicks } from '../useMonitorTicks';
import { monitorSymptom } from './queries';
import { nameOf } from './records';

const keyOf = ({ id }: PersonSymptom) => id;

/** Draws the symptoms of the settings, each with the doctor's note and what he ticks. */
export const useSymptomRow = (planId: GivenId, hasSwitch?: boolean) => {
  const t = useText();
  const tickOf = useMonitorTicks(
    keyOf,
    (symptom: PersonSymptom, is_monitor) => monitorSymptom(planId, symptom, is_monitor),
    planId,
  );
  return (symptom: PersonSymptom) => (
    <MonitorRow
      title={nameOf(symptom) || t('SettingParameter.noSymptomName')}
      text={symptom.doctor_note}
      author={[
        !symptom.doctor_note && t('SettingParameter.noDoctorNote'),
        // After a patient has come to harm, a new note would pass for what he had always been told.
        authorText(symptom.doctor_note_by, symptom.doctor_note_at),
        // Else whoever has written the note would seem to have switched it off.
        switchText(symptom, t),
      ]
        .filter(Boolean)
        .join('\n')}
      hasSwitch={hasSwitch}
      {...tickOf(symptom)}
    />
  );
};
