import type {
  CareTeamDoctor,
  DiseasesTemplate,
  Icd10Code,
  PersonDisease,
  PersonDiseaseBody,
} from '../../../api/records/carePlans';
import type { Id } from '../../../api/records/values';
import type { Colleague } from '../../../api/records/workspaces';
import { TeamRole } from '../records';

/** What the form needs of a doctor. The pickers and the plan pass records with more fields. */
export type TeamDoctor = Pick<Colleague, 'id' | 'name' | 'clinic_id'>;

type PlanTexts = Pick<
  DiseasesTemplate,
  'diseases_stage' | 'diseases_current_cure' | 'diseases_previous_cure' | 'background_diseases'
>;

export type PlanForm = PlanTexts & {
  mainDoctor?: TeamDoctor;
  treatmentDoctor: TeamDoctor[];
  supporter: TeamDoctor[];
  /** Only helps to name the plan; the server doesn't keep it. */
  disease_class_code?: Icd10Code;
  /** Absent as long as nobody has named the plan. */
  diseases_name?: string;
};

export const textsOf = (source?: Partial<DiseasesTemplate>) => ({
  diseases_name: source?.diseases_name,
  diseases_stage: source?.diseases_stage || '',
  diseases_current_cure: source?.diseases_current_cure || '',
  diseases_previous_cure: source?.diseases_previous_cure || '',
  background_diseases: source?.background_diseases || '',
});

export const newPlanForm = (template?: DiseasesTemplate): PlanForm => ({
  ...textsOf(template),
  treatmentDoctor: [],
  supporter: [],
});

export const formOfPlan = (plan: PersonDisease): PlanForm => {
  const team = plan.care_team?.care_team_doctor ?? [];
  const inRole = (role: CareTeamDoctor['role']) =>
    team.flatMap((row) => (row.role === role && row.doctor ? [row.doctor] : []));
  return {
    ...textsOf(plan),
    mainDoctor: inRole(TeamRole.main).at(-1),
    treatmentDoctor: inRole(TeamRole.treating),
    supporter: inRole(TeamRole.supporter),
  };
};

/** The name typed by hand; a code that no longer fits it is dropped. */
export const named = (diseases_name: string, code?: Icd10Code): Partial<PlanForm> => ({
  diseases_name,
  disease_class_code: code?.name === diseases_name ? code : undefined,
});

const teamOf = ({ mainDoctor, treatmentDoctor, supporter }: PlanForm) => [
  ...(mainDoctor ? [mainDoctor] : []),
  ...treatmentDoctor,
  ...supporter,
];

/**
 * Whether the doctor would lock himself out: only members of a plan's team can change it. A new
 * plan without a team goes to its author.
 */
export const locksOut = (form: PlanForm, doctorId: Id | undefined, isNew: boolean) => {
  const team = teamOf(form);
  return !(isNew && team.length === 0) && !team.some(({ id }) => id === doctorId);
};

/** Whether a new plan, as it was sent, can still be changed by the doctor who made it. */
export const isOpenTo = (doctorId: Id | undefined, sent: PersonDiseaseBody) => {
  const doctors = [...sent.main_doctors, ...sent.follow_doctors, ...sent.supporter_doctors];
  const team = doctors.flatMap(({ doctor_id }) => doctor_id ?? []);
  return team.length === 0 || team.some((id) => id === doctorId);
};

/** The names of one or two doctors, the number of more. */
export const doctorsText = (doctors: TeamDoctor[], kind: string) =>
  doctors.length > 2
    ? `Đã chọn ${doctors.length} ${kind}`
    : doctors.map(({ name }) => name).join(', ');

/** What a plan has that the form doesn't show. */
type Unshown = Pick<PersonDisease, 'person_id'> &
  Partial<
    Pick<
      PersonDisease,
      'treatment_summary' | 'contact_name' | 'contact_phone' | 'contact_relationship' | 'clinic_id'
    >
  >;

/** Whether a plan says what was typed for it. */
export const hasTextsOf = (plan: PersonDisease, body: PersonDiseaseBody) => {
  const stored = textsOf(plan);
  const sent = textsOf(body);
  const fields = Object.keys(sent) as (keyof typeof sent)[];
  return fields.every((field) => (stored[field] ?? '').trim() === (sent[field] ?? '').trim());
};

/**
 * A plan stays in its house: whoever works in two may change it while he is in the other one, where all
 * would read it then. A new one belongs to the `workspace`.
 */
export const planBodyOf = (
  { mainDoctor, treatmentDoctor, supporter, ...texts }: PlanForm,
  { person_id, ...unshown }: Unshown,
  workspace: Id,
): PersonDiseaseBody => {
  const inWorkspace = ({ id }: TeamDoctor) => ({ doctor_id: id, clinic_id: workspace });
  return {
    person_id,
    clinic_id: unshown.clinic_id || workspace,
    ...textsOf(texts),
    treatment_summary: unshown.treatment_summary || '',
    contact_name: unshown.contact_name || '',
    contact_phone: unshown.contact_phone || '',
    contact_relationship: unshown.contact_relationship || '',
    main_doctors: [mainDoctor ? { doctor_id: mainDoctor.id, clinic_id: mainDoctor.clinic_id } : {}],
    follow_doctors: treatmentDoctor.map(inWorkspace),
    supporter_doctors: supporter.map(inWorkspace),
  };
};
