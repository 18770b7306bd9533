import { backEnd } from '../../../api/backEnd';
import { usePages } from '../../../api/pages';
import { type Plan, patientOf } from '../plan';

/** The plan's medicines, and how many there are on all pages. */
export const useMedicines = (plan: Plan) => {
  const medicines = usePages({
    queryKey: ['plan_medicines', String(plan.planId)],
    load: async (page) =>
      backEnd().getPersonMedicine(await patientOf(plan), {
        person_diseases_id: plan.planId,
        limit: 20,
        page,
      }),
  });
  return { medicines, total: medicines.total ?? medicines.rows?.length };
};
