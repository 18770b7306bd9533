import type {
  CareplanSign,
  CareTeamDoctor,
  PersonDisease,
} from '../../src/api/records/carePlans.ts';
import { accountOfDoctor, doctorById } from '../identity/data.ts';
import { workspacesOf } from '../identity/workspaces.ts';
import { personById, viewOfPerson } from '../patients/persons.ts';

export type PlanTexts = Pick<
  PersonDisease,
  | 'diseases_name'
  | 'diseases_stage'
  | 'diseases_current_cure'
  | 'diseases_previous_cure'
  | 'background_diseases'
  | 'treatment_summary'
  | 'contact_name'
  | 'contact_phone'
  | 'contact_relationship'
>;

export type TeamRow = Pick<CareTeamDoctor, 'doctor_id' | 'role' | 'is_accepted' | 'invite_message'>;

type Flags = Omit<CareplanSign, 'id'>;

export type PlanRecord = PlanTexts & {
  id: number;
  personId: number;
  clinicId: number;
  team: TeamRow[];
  createdAt: number;
  updatedAt: number;
  /** The doctors who have read it since its last change. */
  readBy: Set<number>;
  /** What each doctor hasn't seen yet. */
  signs: Map<number, CareplanSign>;
};

const FIRST_PLAN = 7001;
const FIRST_SIGN = 7301;
const CARE_TEAM_OFFSET = 500;

export const plans: PlanRecord[] = [];

export const addPlan = (plan: Omit<PlanRecord, 'id' | 'readBy' | 'signs'>) => {
  const record: PlanRecord = {
    ...plan,
    id: FIRST_PLAN + plans.length,
    readBy: new Set(),
    signs: new Map(),
  };
  plans.push(record);
  return record;
};

export const careTeamIdOf = ({ id }: PlanRecord) => id + CARE_TEAM_OFFSET;

export const planById = (id: number | string) => plans.find((plan) => plan.id === Number(id));

export const planOfCareTeam = (careTeamId: number | string) =>
  planById(Number(careTeamId) - CARE_TEAM_OFFSET);

export const placeIn = ({ team }: PlanRecord, doctorId: number) =>
  team.find(({ doctor_id }) => doctor_id === doctorId);

export const joinedPlansOf = (doctorId: number) =>
  plans.filter((plan) => placeIn(plan, doctorId)?.is_accepted === 1);

/** Who is or shall be in the team, and the colleagues of the plan's workspace. */
export const mayRead = (plan: PlanRecord, doctorId: number) =>
  Boolean(placeIn(plan, doctorId)) || workspacesOf(doctorId).some(({ id }) => id === plan.clinicId);

let signCount = 0;

const signOf = (plan: PlanRecord, doctorId: number) => {
  const known = plan.signs.get(doctorId);
  if (known) return known;
  const sign = { id: FIRST_SIGN + signCount++, health_flag: 0, diary_flag: 0, document_flag: 0 };
  plan.signs.set(doctorId, sign as CareplanSign);
  return sign as CareplanSign;
};

export const setFlags = (plan: PlanRecord, doctorId: number, flags: Partial<Flags>) =>
  Object.assign(signOf(plan, doctorId), flags);

const teamDoctor = (clinicId: number) => (row: TeamRow) => {
  const doctor = doctorById(row.doctor_id);
  const clinics = workspacesOf(row.doctor_id).map(({ id }) => id);
  return {
    ...row,
    doctor: {
      id: row.doctor_id,
      user_id: accountOfDoctor(row.doctor_id)?.id ?? 0,
      name: doctor?.name ?? '',
      clinic_id: clinics.includes(clinicId) ? clinicId : (clinics[0] ?? clinicId),
      user: { avatar: doctor?.avatar ?? null },
    },
  };
};

/** The plan as one doctor sees it. */
export const viewOfPlan = (plan: PlanRecord, doctorId: number): PersonDisease => {
  const { personId, clinicId, team, createdAt, updatedAt, readBy, signs, ...rest } = plan;
  const person = personById(personId);
  if (!person) throw new Error(`Care plan ${plan.id} has no patient`);
  return {
    ...rest,
    person_id: personId,
    person: { ...viewOfPerson(person), stats: [] },
    created_at: new Date(createdAt).toISOString(),
    updated_at: new Date(updatedAt).toISOString(),
    doctor_read: readBy.has(doctorId) ? 1 : null,
    sign: signs.get(doctorId) ?? null,
    care_team: {
      id: careTeamIdOf(plan),
      person_diseases_id: plan.id,
      care_team_doctor: team.map(teamDoctor(clinicId)),
    },
  };
};
