/*
 * Loads a plan's medicines page by page, under a key that holds the plan and the page size, so
 * that other plans and limits have entries of their own.
 */
import { backEnd } from '../../../api/backEnd';
import { usePages } from '../../../api/pages';
import { uploadsKey } from '../../Careplan/queries';
import { type Plan, patientOf } from '../plan';

/** The plan's medicines; `total` counts those on all pages. */
export const useMedicines = (plan: Plan, limit = 20) =>
  usePages({
    queryKey: [...uploadsKey(plan.planId), 'medicines', limit],
    // `patientOf` asks the server only when the plan came without its patient.
    load: async (page) =>
      backEnd().getPersonMedicine(await patientOf(plan), {
        person_diseases_id: plan.planId,
        limit,
        page,
      }),
  });
