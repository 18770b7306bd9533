import { backEnd } from '../../../api/backEnd';
import { usePages } from '../../../api/pages';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { useDoctor } from '../../../session/useDoctor';
import { useSupplier } from '../useSupplier';
import { type CreditTab, typesOf } from './records';

/** What the doctor has, and what a point is worth */
export const usePointBalance = () => {
  const { user_id = 0 } = useDoctor();
  const { org_id = 0, scope = '', scope_id = 0 } = useSupplier() ?? {};
  return useScreenQuery({
    queryKey: ['get_Zeva_Point', user_id, scope, scope_id],
    queryFn: () => backEnd().getZevaCredit({ user_id, org_id, scope, scope_id }),
  });
};

/** What has gone to and from the doctor's points at this supplier */
export const usePointHistory = (tab: CreditTab) => {
  const { org_id = 0, scope = '', scope_id = 0 } = useSupplier() ?? {};
  return usePages({
    queryKey: ['get_List_Accumulate', tab, scope, scope_id],
    load: async (page_num) => {
      const { data, page } = await backEnd().getListZevaCredit({
        page_num,
        page_size: 10,
        org_id,
        type: typesOf[tab],
        sort_by: 'created_at',
        order: 'desc',
        scope,
        scope_id,
      });
      // Movements have no number of their own, and two may be all alike.
      const movements = (data ?? []).map((movement, index) => ({
        ...movement,
        id: `${page_num} ${index}`,
      }));
      return { data: movements, page };
    },
  });
};
