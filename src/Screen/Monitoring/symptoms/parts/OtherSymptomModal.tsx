import { toServerDay } from '../../../../utils/dates';
import type { Plan } from '../../plan';
import { addOtherSymptom } from '../queries';
import { draftOf } from '../useAnsweredDay';
import { NewSymptomForm } from './NewSymptomForm';

type Props = {
  visible: boolean;
  onClose: () => void;
  onReload: () => void;
  plan: Plan;
  /** When the patient had it */
  day: Date;
};

/** Adds a symptom that the plan doesn't know yet, with the day's answer. */
export const OtherSymptomModal = ({ visible, onClose, onReload, plan, day }: Props) =>
  visible ? (
    <NewSymptomForm
      isNoteLong
      // With its day: found again on another page, last week's symptom would be saved as today's.
      draft={`${draftOf(plan)}${toServerDay(day)}, other symptom`}
      plan={plan}
      texts={{
        title: 'SymptomUpdate.AddSymptomModal.otherSymptom',
        namePlaceholder: 'SymptomUpdate.AddSymptomModal.symptomPlaceholder',
        note: 'SymptomUpdate.AddSymptomModal.description',
        notePlaceholder: 'SymptomUpdate.AddSymptomModal.descriptionPlaceholde',
        send: 'SymptomUpdate.AddSymptomModal.addSymptom',
        saved: 'SymptomUpdate.updated',
      }}
      check={(name, note) => {
        if (!name) return 'SymptomUpdate.AddSymptomModal.alertSymptom';
        if (!note) return 'SymptomUpdate.AddSymptomModal.alertDescription';
        return plan.planId ? undefined : 'common.alertContent.alertCareplan';
      }}
      save={addOtherSymptom(plan, day)}
      onSaved={onReload}
      onClose={onClose}
    />
  ) : null;
