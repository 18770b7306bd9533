import type {
  CareplanSign,
  CareTeamDoctor,
  PersonDisease,
} from '../../src/api/records/carePlans.ts';
import { accountOfDoctor, doctorById } from '../doctors/accounts.ts';
import { persons, viewOfPerson } from '../patients/persons.ts';
import { countFrom, Table } from '../Table.ts';
import { hasMember, workspacesOf } from '../workspaces/workspaces.ts';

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

export type TeamRow = Pick<CareTeamDoctor, 'doctor_id' | 'role' | 'is_accepted'> & {
  /** The colleague who has asked him to join, as he is called now */
  invitedBy?: { name: string };
};

export const invitationOf = ({ invitedBy }: TeamRow) =>
  invitedBy
    ? `Bác sĩ ${invitedBy.name} mời bạn tham gia đội ngũ chăm sóc của bệnh nhân này.`
    : null;

type Flags = Omit<CareplanSign, 'id'>;

export type PlanRecord = PlanTexts & {
  id: number;
  personId: number;
  clinicId: number;
  team: TeamRow[];
  createdAt: Date;
  updatedAt: Date;
  /** The doctors who have read it since its last change. */
  readBy: Set<number>;
  /** What each doctor hasn't seen yet. */
  signs: Map<number, CareplanSign>;
};

const CARE_TEAM_OFFSET = 500;

export const plans = new Table<PlanRecord>(7001);

type NewPlan = Omit<PlanRecord, 'id' | 'readBy' | 'signs'> & {
  id?: number;
};

export const addPlan = (plan: NewPlan) =>
  plans.add({ ...plan, readBy: new Set(), signs: new Map() });

const careTeamIdOf = ({ id }: PlanRecord) => id + CARE_TEAM_OFFSET;

export const planOfCareTeam = (careTeamId: number | string) =>
  plans.byId(Number(careTeamId) - CARE_TEAM_OFFSET);

export const placeIn = ({ team }: PlanRecord, doctorId: number) =>
  team.find(({ doctor_id }) => doctor_id === doctorId);

export const joinedPlansOf = (doctorId: number) =>
  plans.rows.filter((plan) => placeIn(plan, doctorId)?.is_accepted === 1);

/** Who is or shall be in the team, and the colleagues of the plan's workspace. */
export const mayRead = (plan: PlanRecord, doctorId: number) =>
  Boolean(placeIn(plan, doctorId)) || hasMember(plan.clinicId, doctorId);

const nextSignId = countFrom(7301);

const signOf = (plan: PlanRecord, doctorId: number) => {
  const known = plan.signs.get(doctorId);
  if (known) return known;
  const sign = { id: nextSignId(), health_flag: 0, diary_flag: 0, document_flag: 0 };
  plan.signs.set(doctorId, sign as CareplanSign);
  return sign as CareplanSign;
};

export const setFlags = (plan: PlanRecord, doctorId: number, flags: Partial<Flags>) =>
  Object.assign(signOf(plan, doctorId), flags);

const teamDoctor = (clinicId: number) => (row: TeamRow) => {
  const doctor = doctorById(row.doctor_id);
  const clinics = workspacesOf(row.doctor_id).map(({ id }) => id);
  const { invitedBy: _, ...place } = row;
  return {
    ...place,
    invite_message: invitationOf(row),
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
  const person = persons.byId(personId);
  if (!person) throw new Error(`Care plan ${plan.id} has no patient`);
  return {
    ...rest,
    person_id: personId,
    person: { ...viewOfPerson(person), stats: [] },
    clinic_id: clinicId,
    created_at: createdAt.toISOString(),
    updated_at: updatedAt.toISOString(),
    doctor_read: readBy.has(doctorId) ? 1 : null,
    sign: signs.get(doctorId) ?? null,
    care_team: {
      id: careTeamIdOf(plan),
      person_diseases_id: plan.id,
      care_team_doctor: team.map(teamDoctor(clinicId)),
    },
  };
};
