import type { PersonDisease } from '../../api/records/carePlans';

/** Whether something in the plan is new to the doctor. New documents alone don't count. */
export const isUnread = ({ doctor_read, sign }: Pick<PersonDisease, 'doctor_read' | 'sign'>) =>
  !doctor_read || Number(sign?.health_flag) === 1 || Number(sign?.diary_flag) === 1;

export const planTitle = ({
  diseases_name,
  treatment_summary,
}: Pick<PersonDisease, 'diseases_name' | 'treatment_summary'>) =>
  [diseases_name, treatment_summary].filter(Boolean).join(', ');
