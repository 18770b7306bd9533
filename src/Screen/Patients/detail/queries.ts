import { backEnd } from '../../../api/backEnd';
import { allRows } from '../../../api/pages';
import type { GivenId, Id } from '../../../api/records/values';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { CAREPLANS, loadPlansOf } from '../../Careplan/queries';
import { patientQuery } from '../queries';

// Read anew whenever their screen comes to the front.

export const usePatient = (id: GivenId) => useScreenQuery(patientQuery(id));

export const usePatientCareplans = (person_id: GivenId) =>
  useScreenQuery({
    queryKey: [...CAREPLANS, 'patient', String(person_id)],
    queryFn: () => loadPlansOf(person_id),
  });

/** The others whom the patient's account holds; nobody without one. */
export const useFamily = (accountId: Id | null | undefined) =>
  useScreenQuery({
    queryKey: ['patient', 'family', accountId],
    queryFn: async () =>
      accountId
        ? allRows((page) =>
            backEnd().getPatientFamily({ user_id: accountId, ...(page > 1 && { page }) }),
          )
        : [],
  });
