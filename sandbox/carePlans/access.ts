import { type Call, refusal } from '../router.ts';
import { mayRead, plans } from './plans.ts';

export const refuse = (status: number, message: string) =>
  refusal(status, { status: 'error', message });

const notYours = () => refuse(403, 'Đây không phải bệnh nhân của bạn.');

/** A plan that the doctor may read. */
export const readablePlan = ({ account }: Call, id: number | string | null | undefined) => {
  const plan = plans.byId(id);
  if (!plan) throw refuse(404, 'Không tìm thấy hồ sơ sức khỏe này.');
  if (!mayRead(plan, account.doctorId)) throw notYours();
  return plan;
};

/** A patient of whom he may read a plan. */
export const readablePerson = ({ account }: Call, id: number | string | undefined) => {
  const own = plans.rows.filter(({ personId }) => personId === Number(id));
  if (own.length === 0) throw refuse(404, 'Không tìm thấy bệnh nhân này.');
  if (!own.some((plan) => mayRead(plan, account.doctorId))) throw notYours();
  return Number(id);
};
