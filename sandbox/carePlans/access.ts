import { type Call, refusal } from '../router.ts';
import { mayRead, plans } from './plans.ts';

export const refuse = (status: number, message: string) =>
  refusal(status, { status: 'error', message });

/** A plan that the doctor may read. */
export const readablePlan = (call: Call, id: number | string | null | undefined) => {
  const plan = plans.byId(id);
  if (!plan) throw refuse(404, 'Không tìm thấy hồ sơ sức khỏe này.');
  if (!mayRead(plan, call.account.doctorId)) throw refuse(403, 'Đây không phải bệnh nhân của bạn.');
  return plan;
};
