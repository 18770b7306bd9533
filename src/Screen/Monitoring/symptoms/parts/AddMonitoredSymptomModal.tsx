/*
 * Wraps the general form for a new symptom with the texts, the check and the saving for a watched
 * one. The form exists only while visible, so each opening mounts it anew, and its draft is named
 * after the plan.
 */
import type { Plan } from '../../plan';
import { addMonitoredSymptom } from '../queries';
import { NewSymptomForm } from './NewSymptomForm';

type Props = { visible: boolean; onClose: () => void; plan: Plan };

/** Adds a symptom that the patient is asked about each day. */
export const AddMonitoredSymptomModal = ({ visible, onClose, plan }: Props) =>
  visible ? (
    <NewSymptomForm
      draft={`monitored symptom of ${plan.planId}`}
      plan={plan}
      texts={{
        title: 'SettingParameter.AddSymptomModal.addMonitoringSymptom',
        name: 'SettingParameter.AddSymptomModal.symptom',
        namePlaceholder: 'SettingParameter.AddSymptomModal.symptomPlaceholder',
        note: 'SettingParameter.AddSymptomModal.doctorNote',
        notePlaceholder: 'SettingParameter.AddSymptomModal.notePlaceholder',
        send: 'SettingParameter.AddSymptomModal.addSymptom',
      }}
      check={(name) => {
        // A missing plan is reported before a missing name, as no name could make up for it.
        // Undefined lets the form go on to save.
        if (!plan.planId) return 'common.alertContent.alertCareplan';
        return name ? undefined : 'SettingParameter.AddSymptomModal.alertSymptom';
      }}
      save={(symptom, merge) => addMonitoredSymptom(plan, symptom, merge)}
      onClose={onClose}
    />
  ) : null;
