import type {
  CareTeam,
  CareTeamDoctor,
  PersonDisease,
  PersonDocument,
} from '../../api/records/carePlans';
import type { Person } from '../../api/records/patients';
import type { Id } from '../../api/records/values';
import type { translate } from '../../i18n/i18n';
import { ageText, genderLabel } from '../Patients/records';

/** The tabs of a care plan's page, by the numbers in its route's parameters */
export const PLAN_TABS = {
  health: 1,
  contact: 2,
  topics: 3,
  documents: 4,
  otherDocuments: 5,
} as const;

export type PlanTab = (typeof PLAN_TABS)[keyof typeof PLAN_TABS];

/** Whether something in the plan is new to the doctor. New documents alone don't count. */
export const isUnread = ({ doctor_read, sign }: Pick<PersonDisease, 'doctor_read' | 'sign'>) =>
  !doctor_read || Number(sign?.health_flag) === 1 || Number(sign?.diary_flag) === 1;

/** The same plan once the doctor has opened it. */
export const asRead = (plan: PersonDisease): PersonDisease => ({
  ...plan,
  doctor_read: 1,
  sign: plan.sign && { ...plan.sign, health_flag: 0, diary_flag: 0 },
});

/** A plan may have no name, but lists and titles need something to show. */
export const planName = (
  { diseases_name }: Pick<PersonDisease, 'diseases_name'>,
  t: typeof translate,
) => diseases_name || t('common.noInformation');

/** Stands below the patient's name in lists. Many have the same one: the age tells them apart. */
export const planTitle = (
  plan: Pick<PersonDisease, 'diseases_name' | 'treatment_summary'> & {
    person?: Pick<Person, 'age' | 'birthday'> | null;
  },
  t: typeof translate,
) => {
  const { person, diseases_name, treatment_summary } = plan;
  const name = [diseases_name, treatment_summary].filter(Boolean).join(', ') || planName(plan, t);
  return [person && ageText(person), name].filter(Boolean).join(' • ');
};

/** What a doctor is in the care team */
export const TeamRole = { main: 1, supporter: 2, treating: 4 } as const;

export const placeInTeam = (
  team: Pick<CareTeam, 'care_team_doctor'> | null | undefined,
  doctorId: Id | undefined,
) => team?.care_team_doctor?.find(({ doctor_id }) => doctor_id === doctorId);

const roleNames = {
  [TeamRole.main]: 'common.mainDoctor',
  [TeamRole.treating]: 'common.treatmentDoctor',
  [TeamRole.supporter]: 'common.supporter',
} as const;

/** As what a doctor is invited to a care team: he would else have accepted to answer for the patient. */
export const invitedAsText = ({ role }: CareTeamDoctor, t: typeof translate) =>
  t('CareplanPending.yourRole', { role: t(roleNames[role]) });

/** In the cards of a plan, which leave out a third gender. */
export const genderInPlan = (gender: Person['gender']) =>
  gender === 3 ? undefined : genderLabel(gender);

/** What a plan says of the patient's health, as it is read. */
export const healthFields = [
  { tx: 'common.diseaseName', name: 'diseases_name' },
  { tx: 'common.diseaseStage', name: 'diseases_stage' },
  { tx: 'common.currentStatus', name: 'diseases_current_cure' },
  { tx: 'common.treatment', name: 'diseases_previous_cure' },
  { tx: 'common.otherDisease', name: 'background_diseases' },
] as const;

/** Patients choose their names themselves: a prescription of their own could pass for their doctor's. */
export const uploaderText = (
  { doctor, person }: Pick<PersonDocument, 'doctor' | 'person'>,
  t: typeof translate,
) => doctor?.name || (person?.name && t('CallPanel.patient', { name: person.name }));
