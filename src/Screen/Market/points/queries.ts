import { backEnd } from '../../../api/backEnd';
import { usePages } from '../../../api/pages';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { useDoctor } from '../../../session/useDoctor';
import { useSupplier } from '../useSupplier';
import { type CreditTab, typesOf } from './records';

export const POINTS = ['get_Zeva_Point'];
export const POINT_MOVEMENTS = ['get_List_Accumulate'];

/** The server has no record of a doctor who never got any. */
const NO_POINTS = { available_balance: 0, exchange_rate: 0 };

/** What the doctor has, and what a point is worth */
export const usePointBalance = () => {
  const { user_id = 0 } = useDoctor();
  const { org_id = 0, scope = '', scope_id = 0 } = useSupplier() ?? {};
  return useScreenQuery({
    queryKey: [...POINTS, user_id, scope, scope_id],
    queryFn: async () => {
      const balance = await backEnd().getZevaCredit({ user_id, org_id, scope, scope_id });
      return balance ?? NO_POINTS;
    },
  });
};

/** The points that the doctor has received from this supplier or spent there */
export const usePointHistory = (tab: CreditTab) => {
  const { org_id = 0, scope = '', scope_id = 0 } = useSupplier() ?? {};
  return usePages({
    queryKey: [...POINT_MOVEMENTS, tab, scope, scope_id],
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
      // Movements have no id, and two may be identical. The list needs to tell them apart.
      const movements = (data ?? []).map((movement, index) => ({
        ...movement,
        id: `${page_num} ${index}`,
      }));
      return { data: movements, page };
    },
  });
};
