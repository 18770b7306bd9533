/*
 * Looks up the plan, queries its medicines and lets PagedList draw a card for each, with
 * NothingThere as the empty state. The query hook is called inside the JSX, which is sound because
 * nothing returns before it, so hooks keep their order.
 */
import { PagedList } from '../../../Components/lists/PagedList';
import { MedicineCard } from '../medicine/parts/MedicineCard';
import { useMedicines } from '../medicine/queries';
import { NothingThere } from '../parts/NothingThere';
import { usePlan } from '../plan';
import { OlderFrame } from './OlderFrame';

/** What the patient takes, and whether it is monitored. */
export default function MedicineList() {
  const plan = usePlan('common.alertContent.alertCareplan');
  return (
    <OlderFrame tx="MedicineList.title">
      <PagedList
        pages={useMedicines(plan, 10)}
        renderRow={(medicine) => <MedicineCard isOlder medicine={medicine} />}
        emptyComponent={<NothingThere tx="Medicine.emptyMedicine" />}
        contentStyle={{ padding: 16 }}
      />
    </OlderFrame>
  );
}
