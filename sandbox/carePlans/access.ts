import { isOpenTo } from '../patients/access.ts';
import { type Call, refusal } from '../router.ts';
import { countPatient } from '../writingLimits.ts';
import { mayRead, type PlanRecord, plans } from './plans.ts';

export const refuse = (status: number, message: string) =>
  refusal(status, { status: 'error', message });

export const mayOpen = (plan: PlanRecord, doctorId: number) =>
  mayRead(plan, doctorId) && isOpenTo(plan, doctorId);

/** A plan that the doctor may read. */
export const readablePlan = (call: Call, id: number | string | null | undefined) => {
  const plan = plans.byId(id);
  if (!plan) throw refuse(404, 'Không tìm thấy hồ sơ sức khỏe này.');
  if (!mayOpen(plan, call.account.doctorId)) throw refuse(403, 'Đây không phải bệnh nhân của bạn.');
  countPatient(call, plan.personId);
  return plan;
};
