/*
 * Finds a care plan or a patient for a request and refuses with 404 if unknown, or 403 if the
 * doctor may not read it.
 */
import { mayRead, planById, plans } from '../carePlans/plans.ts';
import '../carePlans/samplePlans.ts';
import { type Call, refusal } from '../router.ts';

export const refuse = (status: number, message: string) =>
  refusal(status, { status: 'error', message });

export const readablePlan = ({ account }: Call, id: number | string | undefined) => {
  const plan = planById(id ?? '');
  if (!plan) throw refuse(404, 'Unknown care plan');
  if (!mayRead(plan, account.doctorId)) throw refuse(403, 'Not your patient');
  return plan;
};

/** A patient of whom the doctor may read a plan. */
export const readablePerson = ({ account }: Call, id: number | string | undefined) => {
  // A patient is known only through his plans: without one he counts as unknown, and one readable
  // plan is enough.
  const own = plans.filter(({ personId }) => personId === Number(id));
  if (own.length === 0) throw refuse(404, 'Unknown patient');
  if (!own.some((plan) => mayRead(plan, account.doctorId))) throw refuse(403, 'Not your patient');
  return Number(id);
};
