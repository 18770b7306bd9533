/*
 * Shows two groups in one scrolling list: the symptoms are the list's own pages, while the vital
 * signs sit in its header between the two headings. Both come from the same plan, but through
 * separate queries, so the signs load and refresh on their own. AddSymptomBar stands below the
 * list and does not scroll with it.
 */
import { StyleSheet } from 'react-native';
import { Loaded } from '../../../Components/lists/Loaded';
import { PagedList } from '../../../Components/lists/PagedList';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { usePlan } from '../plan';
import { AddSymptomBar } from '../symptoms/parts/AddSymptomBar';
import { useSymptoms } from '../symptoms/queries';
import { useSymptomRow } from '../symptoms/useSymptomRow';
import { useSignSettings } from '../vitals/queries';
import { useSignRow } from '../vitals/useSignRow';
import { OlderFrame } from './OlderFrame';

/** What is watched on a plan: vital signs and symptoms on one page. */
export default function SettingParameter() {
  const plan = usePlan('common.alertContent.alertPersonDisease');
  const signs = useSignSettings(plan);
  // Handed straight to `settings.map` below, which also passes the index and the array, so an
  // optional second parameter on this function would receive the index.
  const renderSign = useSignRow(plan.planId, true);

  return (
    <OlderFrame tx="SettingParameter.title">
      <PagedList
        pages={useSymptoms(plan.planId)}
        renderRow={useSymptomRow(plan.planId, true)}
        header={
          <>
            <TranslatedText role="heading" tx="SettingParameter.healthIndex" style={styles.title} />
            <Loaded isPart query={signs}>
              {(settings) => settings.map(renderSign)}
            </Loaded>
            <TranslatedText role="heading" tx="SettingParameter.symptom" style={styles.title} />
          </>
        }
        onRefresh={signs.refetch}
        contentStyle={styles.list}
      />
      <AddSymptomBar plan={plan} />
    </OlderFrame>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16 },
  title: { ...textStyles.heading, marginVertical: 12 },
});
