import { backEnd } from '../../../api/backEnd';
import { usePages } from '../../../api/pages';
import { useSupplier } from '../useSupplier';
import { type CreditTab, typesOf } from './records';

/** What has gone to and from the doctor's points at this supplier */
export const usePointHistory = (tab: CreditTab) => {
  const { org_id = 0, scope = '', scope_id = 0 } = useSupplier() ?? {};
  return usePages({
    queryKey: ['get_List_Accumulate', tab, scope, scope_id],
    load: (page_num) =>
      backEnd().getListZevaCredit({
        ...{ page_num, page_size: 10, org_id, type: typesOf[tab] },
        ...{ sort_by: 'created_at', order: 'desc', scope, scope_id },
      }),
  });
};
