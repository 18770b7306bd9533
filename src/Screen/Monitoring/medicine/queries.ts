import { useIsFocused } from '@react-navigation/native';
import { type Page, pageOfPaginator, usePages } from '../../../api/pages';
import type { PersonMedicine } from '../../../api/records/monitoring';
import { dataOf, request } from '../../../api/request';
import { type Plan, patientOf } from '../plan';

type CountedPage = Page<PersonMedicine> & { total?: number };

/** The plan's medicines, and how many there are on all pages. */
export const useMedicines = (plan: Plan) => {
  const medicines = usePages({
    queryKey: ['plan_medicines', String(plan.planId)],
    load: async (page): Promise<CountedPage> => {
      const answer = await request().getPersonMedicine(await patientOf(plan), {
        person_diseases_id: plan.planId,
        limit: 20,
        page,
      });
      return { ...pageOfPaginator(answer), total: dataOf(answer).total };
    },
    enabled: useIsFocused(),
  });
  const first: CountedPage | undefined = medicines.data?.pages[0];
  return { medicines, total: first?.total ?? medicines.rows?.length };
};
