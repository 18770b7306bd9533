/*
 * Lists a plan's test results on one tab and its test documents on the other. The chosen tab is
 * kept here, and the plan read from usePlan feeds the header, the results query and the document
 * view. Pressing a result hands its id and the plan's id to the detail screen, which loads the
 * rest itself.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { TabMenu } from '../../../Components/headers/TabMenu';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { PatientHeader } from '../../Careplan/shared/PatientHeader';
import { DocumentView } from '../documents/DocumentView';
import { NothingThere } from '../parts/NothingThere';
import { usePlan } from '../plan';
import { ResultCard } from './parts/ResultCard';
import { useTestResults } from './queries';

/** A plan's test results, and the tests that came as documents. */
export default function TestReport() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const plan = usePlan('common.alertContent.alertPersonDisease');
  // Asked for here and not inside the tab, so the query stays in use while the documents are
  // shown.
  const results = useTestResults(plan.planId);
  // The index into the titles of TabMenu: 0 stands for the results, and anything else shows the
  // documents. The order of the titles must therefore match the branches below.
  const [tab, setTab] = useState(0);

  // A result whose name is null or empty still needs a title on the next screen, hence the general
  // word for a test.
  return (
    <ScreenFrame>
      <PatientHeader
        of={plan}
        showBorder={false}
        title={t('CareplanParticipatingDetail.TestReport.title')}
      />
      <TabMenu
        titles={[
          t('CareplanParticipatingDetail.TestReport.test'),
          t('CareplanParticipatingDetail.TestReport.document'),
        ]}
        current={tab}
        onChange={setTab}
      />
      {tab === 0 ? (
        <PagedList
          pages={results}
          keyOf={({ id }) => id}
          renderRow={(result) => (
            <ResultCard
              result={result}
              onPress={() =>
                navigate('TestReportDetail', {
                  person_diseases_id: plan.planId,
                  person_test_result_id: result.id,
                  title: result.test_result_name || t('TestList.test'),
                })
              }
            />
          )}
          emptyComponent={<NothingThere tx="CareplanParticipatingDetail.TestReport.emptyTest" />}
          contentStyle={styles.list}
        />
      ) : (
        <DocumentView kind="test" plan={plan} />
      )}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ list: { padding: 16, paddingBottom: 32 } });
