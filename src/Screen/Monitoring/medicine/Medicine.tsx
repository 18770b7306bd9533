/*
 * Shows the medicines and the prescriptions of one care plan as two tabs under the patient's
 * header. `usePlan` reads the plan from the route, and that one plan feeds the header, the
 * medicine query and the document view. The query runs whichever tab is open, so the count in the
 * first title doesn't go away while the documents are shown.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { TabMenu } from '../../../Components/headers/TabMenu';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { withCount } from '../../../utils/counts';
import { PatientHeader } from '../../Careplan/shared/PatientHeader';
import { DocumentView } from '../documents/DocumentView';
import { NothingThere } from '../parts/NothingThere';
import { usePlan } from '../plan';
import { MedicineCard } from './parts/MedicineCard';
import { useMedicines } from './queries';

/** What the patient takes, and his prescriptions as they were uploaded. */
export default function Medicine() {
  const t = useText();
  const plan = usePlan('common.alertContent.alertCareplan');
  const medicines = useMedicines(plan);
  // Where there is no total, the rows loaded so far are counted. Before there are any rows either,
  // this is undefined and not 0.
  const total = medicines.total ?? medicines.rows?.length;
  const [tab, setTab] = useState(0);
  const title = t('Medicine.medicineList');

  return (
    <ScreenFrame>
      <PatientHeader of={plan} showBorder={false} title={t('Medicine.title')} />
      <TabMenu
        titles={[withCount(title, total), t('Medicine.document')]}
        current={tab}
        onChange={setTab}
      />
      {tab === 0 ? (
        <PagedList
          pages={medicines}
          keyOf={({ id }) => id}
          renderRow={(medicine) => <MedicineCard medicine={medicine} />}
          emptyComponent={<NothingThere tx="Medicine.emptyMedicine" />}
          contentStyle={styles.list}
        />
      ) : (
        <DocumentView kind="prescription" plan={plan} />
      )}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ list: { padding: 16, paddingBottom: 32 } });
