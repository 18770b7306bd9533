/*
 * Lists a plan's test results as cards, each with a name, a creator and a status. Pressing a card
 * opens TestDetail and sends the creator, date and title along as finished text, so that screen
 * need not work them out again. A result with `pac` set is shown as not processed and cannot be
 * opened.
 */
import { StyleSheet } from 'react-native';
import type { PersonTestResult } from '../../../api/records/monitoring';
import { Card } from '../../../Components/frame/Card';
import { PagedList } from '../../../Components/lists/PagedList';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors, getColor } from '../../../utils/colors';
import { hospitalTime } from '../../../utils/hospitalClock';
import { SHORT_DAY } from '../../../utils/timeFormats';
import { useTestResults } from '../labResults/queries';
import { NothingThere } from '../parts/NothingThere';
import { usePlan } from '../plan';
import { OlderFrame } from './OlderFrame';

/** A plan's test results, who entered them and whether they could be read. */
export default function TestList() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { planId } = usePlan('common.alertContent.alertCareplan');

  const renderResult = ({
    id,
    test_result_name,
    created_at,
    created_by,
    pac,
  }: PersonTestResult) => {
    // The brackets matter: without them the joined label would always count as filled and the
    // fallback would never be used. `||` also catches an empty name, not just a missing creator.
    const creator = t('TestList.updateddBy') + (created_by?.name || t('TestList.noCreatorName'));
    const open = () =>
      navigate('TestDetail', {
        person_diseases_id: planId,
        person_test_result_id: id,
        create_person: creator,
        date: hospitalTime(created_at).format(SHORT_DAY),
        title: test_result_name || t('TestList.test'),
      });
    // `pac` decides three things at once: whether the card can be pressed, which status is shown
    // and in which colour.
    return (
      <Card disabled={!!pac} onPress={open} style={styles.card}>
        <TranslatedText text={test_result_name || t('TestList.noTestName')} style={styles.name} />
        <TranslatedText text={creator} style={textStyles.text} />
        <TranslatedText
          tx={pac ? 'TestList.noProcessing' : 'TestList.complete'}
          style={[textStyles.text, pac ? styles.broken : styles.complete]}
        />
      </Card>
    );
  };

  return (
    <OlderFrame tx="TestList.title">
      <PagedList
        pages={useTestResults(planId, 10)}
        renderRow={renderResult}
        emptyComponent={<NothingThere tx="CareplanParticipatingDetail.TestReport.emptyTest" />}
        contentStyle={styles.list}
      />
    </OlderFrame>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16 },
  card: { gap: 6, marginBottom: 12 },
  name: { ...textStyles.heading, color: getColor('main-color') },
  broken: { color: Colors.red_560 },
  complete: { color: Colors.green_420 },
});
