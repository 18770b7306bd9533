import { addPlan, type PlanRecord, placeIn, planById } from '../carePlans/plans.ts';
import '../carePlans/samplePlans.ts';
import { doctorIdsOf } from '../identity/data.ts';
import { persons } from '../patients/persons.ts';
import { type Call, envelope, type Requests, refusal } from '../router.ts';

const OTHER_CLINIC = 304;
const SUPPORTER = 2;
const NO_ACCESS = { code: 4000020, message: 'No access to this health profile' };

/** A plan of a clinic that the demo doctor doesn't work in: only a scanned code leads to it. */
const addForeignPlan = (patient: number, diseases_name: string) => {
  const [doctor_id = 0] = doctorIdsOf('nghia.to');
  const now = Date.now();
  return addPlan({
    personId: persons[patient]?.id ?? 0,
    clinicId: OTHER_CLINIC,
    diseases_name,
    diseases_stage: 'Phát hiện khi khám sức khỏe, đã đặt một stent năm ngoái.',
    diseases_current_cure: 'Không đau ngực khi gắng sức nhẹ.',
    diseases_previous_cure: 'Aspirin 81 mg, rosuvastatin 20 mg, bisoprolol 2,5 mg.',
    background_diseases: 'Tăng huyết áp',
    treatment_summary: '',
    contact_name: '',
    contact_phone: '',
    contact_relationship: '',
    team: [{ doctor_id, role: 1, is_accepted: 1, invite_message: null }],
    createdAt: now,
    updatedAt: now,
  });
};

/** Lets everybody in who asks. */
export const openPlan = addForeignPlan(21, 'Bệnh mạch vành');
/** Its patient takes his time to answer. */
export const guardedPlan = addForeignPlan(22, 'Rung nhĩ');

/** "plan/doctor" of those who wait for the patient's answer. */
const waiting = new Set<string>();

const planOf = ({ account }: Call, ids: { person_diseases_id: unknown; doctor_id: unknown }) => {
  const plan = planById(String(ids.person_diseases_id));
  if (!plan) throw refusal(404, { message: 'Unknown care plan' });
  if (Number(ids.doctor_id) !== account.doctorId)
    throw refusal(403, { message: 'Only for yourself' });
  return plan;
};

/** 1 is granted, 0 is asked for; nothing when neither. */
const accessTo = (plan: PlanRecord, doctorId: number) =>
  placeIn(plan, doctorId)?.is_accepted ?? (waiting.has(`${plan.id}/${doctorId}`) ? 0 : undefined);

const ask = (plan: PlanRecord, doctor_id: number) => {
  if (plan === guardedPlan) waiting.add(`${plan.id}/${doctor_id}`);
  else plan.team.push({ doctor_id, role: SUPPORTER, is_accepted: 1, invite_message: null });
};

export const accessRequests: Requests = {
  'GET api/go/health_profiles/profile/v1/access_permit': (call) => {
    const { query, account } = call;
    const ids = {
      person_diseases_id: query.get('person_diseases_id'),
      doctor_id: query.get('doctor_id'),
    };
    const status = accessTo(planOf(call, ids), account.doctorId);
    return status === undefined ? NO_ACCESS : envelope({ status });
  },
  'POST api/go/health_profiles/profile/v1/request_access_permit': (call) => {
    const { doctorId } = call.account;
    const plan = planOf(call, call.body);
    if (accessTo(plan, doctorId) === undefined) ask(plan, doctorId);
    return envelope({ status: accessTo(plan, doctorId) });
  },
};
