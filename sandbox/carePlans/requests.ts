import type { PersonDiseaseBody } from '../../src/api/records/carePlans.ts';
import { now } from '../clock.ts';
import { accountOfDoctor, doctorById, signatureOf } from '../doctors/accounts.ts';
import { addNoticeBy, tellDeedOf } from '../notices/notices.ts';
import { ownPatient } from '../patients/access.ts';
import { persons } from '../patients/persons.ts';
import { type Call, envelope, matches, paginator, type Requests, refusal } from '../router.ts';
import { noteJoining } from '../topics/topics.ts';
import { areColleagues, ownClinic } from '../workspaces/workspaces.ts';
import { readablePlan } from './access.ts';
import { historyOf, keepState } from './histories.ts';
import {
  addPlan,
  invitationOf,
  mayRead,
  type PlanRecord,
  type PlanTexts,
  placeIn,
  planOfCareTeam,
  plans,
  setFlags,
  type TeamRow,
  viewOfPlan,
} from './plans.ts';
import './samples.ts';

const list = ({ account, query }: Call) => {
  const place = query.get('is_accepted');
  const personId = query.get('person_id');
  const rows = plans.rows
    .filter((plan) => !personId || plan.personId === Number(personId))
    .filter(
      (plan) =>
        (place === null || placeIn(plan, account.doctorId)?.is_accepted === Number(place)) &&
        mayRead(plan, account.doctorId),
    )
    .filter((plan) =>
      matches(
        query.get('keyword') ?? query.get('search'),
        plan.diseases_name,
        persons.byId(plan.personId)?.name,
      ),
    )
    .sort((a, b) => +b.updatedAt - +a.updatedAt || b.id - a.id)
    .map((plan) => viewOfPlan(plan, account.doctorId));
  return envelope(paginator(rows, query));
};

const textsOf = (body: PersonDiseaseBody): PlanTexts => ({
  diseases_name: body.diseases_name ?? '',
  diseases_stage: body.diseases_stage,
  diseases_current_cure: body.diseases_current_cure,
  diseases_previous_cure: body.diseases_previous_cure,
  background_diseases: body.background_diseases,
  treatment_summary: body.treatment_summary,
  contact_name: body.contact_name,
  contact_phone: body.contact_phone,
  contact_relationship: body.contact_relationship,
});

/** The doctors whom the body names; who is in the team already keeps his place. */
const teamOf = ({ account }: Call, body: PersonDiseaseBody, present: TeamRow[] = []) => {
  const team: TeamRow[] = [];
  const add = (role: TeamRow['role']) => (named: { doctor_id?: number }) => {
    const doctor_id = Number(named.doctor_id);
    const doctor = doctorById(doctor_id);
    if (!doctor || team.some((row) => row.doctor_id === doctor_id)) return;
    const former = present.find((row) => row.doctor_id === doctor_id);
    // In her list a stranger's plan, under the name of a patient of hers, would look like the patient's own.
    if (!former && !areColleagues(account.doctorId, doctor_id))
      throw refusal(403, { message: `Bạn và ${doctor.name} không cùng cơ sở y tế.` });
    const isOwn = doctor_id === account.doctorId;
    // As something else she is invited anew: whoever had asked her to help would seem to make her main doctor.
    const known = former?.is_accepted || former?.role === role ? former : undefined;
    team.push({
      doctor_id,
      role,
      is_accepted: known?.is_accepted ?? (isOwn ? 1 : 0),
      invitedBy: known || isOwn ? known?.invitedBy : signatureOf(account),
    });
  };
  // The app knows one: whoever corrects a text would take out the other, in his own name.
  if (body.main_doctors.length > 1)
    throw refusal(422, { message: 'Một hồ sơ chỉ có một bác sĩ chính.' });
  body.main_doctors.forEach(add(1));
  body.follow_doctors.forEach(add(4));
  body.supporter_doctors.forEach(add(2));
  return team;
};

const invite = (call: Call, plan: PlanRecord, before: TeamRow[] = []) => {
  for (const row of plan.team) {
    const { doctor_id, role, is_accepted } = row;
    const account = accountOfDoctor(doctor_id);
    const isKnown = before.some((one) => one.doctor_id === doctor_id && one.role === role);
    if (is_accepted || !account || isKnown) continue;
    addNoticeBy(call.account, account.id, 'CarePlanInviteDoctorNotify', {
      person_diseases_id: plan.id,
      title: 'Lời mời tham gia hồ sơ sức khỏe',
      get body() {
        return invitationOf(row) ?? undefined;
      },
    });
  }
};

const ROLES = { 1: 'bác sĩ chính', 2: 'người hỗ trợ', 4: 'bác sĩ điều trị' } as const;

/**
 * Whoever was taken out would wait for the patient's answer, and a rival who hears of it alone say nothing.
 * Whoever became main doctor would answer for the patient, and not know it.
 */
const tellMoved = (call: Call, plan: PlanRecord, before: TeamRow[]) => {
  const patient = persons.byId(plan.personId)?.name;
  for (const { doctor_id, is_accepted, role } of before) {
    const account = accountOfDoctor(doctor_id);
    const place = placeIn(plan, doctor_id);
    const isMoved = is_accepted && place?.role !== role;
    if (!isMoved || !account || account === call.account) continue;
    const deed = place
      ? `đã chọn bạn làm ${ROLES[place.role]} của ${patient}`
      : `đã đưa bạn ra khỏi đội ngũ chăm sóc của ${patient}`;
    const about = { person_diseases_id: plan.id, deed };
    tellDeedOf(call.account, account.id, 'CarePlanHasNewSymptomNotify', about);
  }
};

const create = (call: Call) => {
  const body = call.body as PersonDiseaseBody;
  const { id: personId } = ownPatient(call, body.person_id);
  const clinicId = ownClinic(call, body.clinic_id);
  const named = teamOf(call, body);
  const own = { doctor_id: call.account.doctorId, role: 1, is_accepted: 1 };
  const plan = addPlan({
    ...textsOf(body),
    personId,
    clinicId,
    // A plan that names nobody would be in nobody's list.
    team: named.length > 0 ? named : [own as TeamRow],
    createdAt: now(),
    updatedAt: now(),
  });
  plan.readBy.add(call.account.doctorId);
  invite(call, plan);
  return { status: 'success', data: viewOfPlan(plan, call.account.doctorId) };
};

const update = (call: Call) => {
  const body = call.body as PersonDiseaseBody & { id: number };
  const { doctorId } = call.account;
  const plan = readablePlan(call, body.id);
  if (plan.personId !== Number(body.person_id))
    throw refusal(422, { message: 'Hồ sơ này là của một bệnh nhân khác.' });
  if (!placeIn(plan, doctorId))
    throw refusal(403, { message: 'Bạn không có trong đội ngũ chăm sóc này.' });
  const before = plan.team;
  const team = teamOf(call, body, before);
  keepState(plan);
  Object.assign(plan, textsOf(body), {
    team,
    updatedAt: now(),
    readBy: new Set([doctorId]),
  });
  invite(call, plan, before);
  tellMoved(call, plan, before);
  return { status: 'success', data: viewOfPlan(plan, doctorId) };
};

const own = (call: Call, careTeamId: number | string) => {
  const plan = planOfCareTeam(careTeamId);
  const row = plan && placeIn(plan, call.account.doctorId);
  if (!row) throw refusal(404, { message: 'No invitation' });
  return { plan, row };
};

export const carePlanRequests: Requests = {
  'GET api/doctor/person-diseases': list,
  'GET api/doctor/person-diseases/:id': (call) =>
    envelope(viewOfPlan(readablePlan(call, call.params.id), call.account.doctorId)),
  'POST api/doctor/person-diseases/:id/read': (call) => {
    const plan = readablePlan(call, call.params.id);
    const { doctorId } = call.account;
    plan.readBy.add(doctorId);
    if (plan.signs.has(doctorId)) setFlags(plan, doctorId, { health_flag: 0, diary_flag: 0 });
    return envelope(null);
  },
  'GET api/doctor/person-diseases/:id/histories': (call) => {
    const plan = readablePlan(call, call.params.id);
    return envelope(paginator(historyOf(plan, call.account.doctorId), call.query));
  },
  'GET api/doctor/person-diseases/:id/careplan-sign': (call) =>
    envelope(setFlags(readablePlan(call, call.params.id), call.account.doctorId, {})),
  'PUT api/doctor/careplan-sign/:id': ({ account, params, body }) => {
    const own = plans.rows.map(({ signs }) => signs.get(account.doctorId));
    const sign = own.find((one) => one?.id === Number(params.id));
    if (!sign) throw refusal(404, { message: 'Unknown sign' });
    for (const flag of ['health_flag', 'diary_flag', 'document_flag'] as const)
      if (body[flag] === 0) sign[flag] = 0;
    return envelope(sign);
  },
  'POST api/go/person-disease': create,
  'PUT api/go/person-disease': update,
  'POST api/go/person-disease/doctor/accept': (call) => {
    const { plan, row } = own(call, call.body.care_team_id);
    if (!row.is_accepted) noteJoining(plan.id, row.doctor_id);
    row.is_accepted = 1;
    return { status: 'success', data: row };
  },
  'POST api/doctor/care-teams/:id/reject': (call) => {
    const { plan, row } = own(call, call.params.id ?? '');
    if (row.is_accepted) throw refusal(409, { message: 'Joined already' });
    plan.team = plan.team.filter((other) => other !== row);
    return envelope(null);
  },
};
