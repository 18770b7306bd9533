import type { PersonDisease } from '../../api/records/carePlans';

/** Whether something in the plan is new to the doctor. New documents alone don't count. */
export const isUnread = ({ doctor_read, sign }: Pick<PersonDisease, 'doctor_read' | 'sign'>) =>
  !doctor_read || Number(sign?.health_flag) === 1 || Number(sign?.diary_flag) === 1;

export const planTitle = ({
  diseases_name,
  treatment_summary,
}: Pick<PersonDisease, 'diseases_name' | 'treatment_summary'>) =>
  [diseases_name, treatment_summary].filter(Boolean).join(', ');

/** What a plan says of the patient's health, as it is read. */
export const healthFields = [
  { tx: 'common.diseaseName', name: 'diseases_name' },
  { tx: 'common.diseaseStage', name: 'diseases_stage' },
  { tx: 'common.currentStatus', name: 'diseases_current_cure' },
  { tx: 'common.treatment', name: 'diseases_previous_cure' },
  { tx: 'common.otherDisease', name: 'background_diseases' },
] as const;
