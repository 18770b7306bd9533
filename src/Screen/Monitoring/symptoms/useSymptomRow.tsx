/*
 * Returns a function that turns a symptom into a settings row, with fallback texts for a missing
 * name or note. The row's switch state and handlers come from useMonitorTicks, which saves through
 * monitorSymptom.
 */
import type { PersonSymptom } from '../../../api/records/monitoring';
import type { GivenId } from '../../../api/records/values';
import { useText } from '../../../i18n/useText';
import { MonitorRow } from '../parts/MonitorRow';
import { useMonitorTicks } from '../useMonitorTicks';
import { monitorSymptom } from './queries';
import { nameOf } from './records';

/**
 * Ticks are stored under this id, so a symptom finds its tick again after the list has been
 * reloaded.
 */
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
      text={symptom.doctor_note || t('SettingParameter.noDoctorNote')}
      hasSwitch={hasSwitch}
      {...tickOf(symptom)}
    />
  );
};
