/*
 * Shows one result's sections under a line with its creator and date. The ids, title, creator and
 * date all arrive as route params, and TestList has already put the last three into words.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { ResultSections } from '../labResults/parts/ResultSections';
import type { MonitoringParams } from '../routes';
import { OlderFrame } from './OlderFrame';

/** One test result, with who entered it and when. */
export default function TestDetail() {
  const { params } = useRoute<RouteProp<MonitoringParams, 'TestDetail'>>();
  // Nothing is formatted or translated again here: `title` goes to the frame as finished text
  // instead of a key, and the ids are what ResultSections gets to find the result.
  const { person_diseases_id, person_test_result_id, create_person, date, title } = params;
  return (
    <OlderFrame title={title}>
      <ResultSections
        isOlder
        planId={person_diseases_id}
        resultId={person_test_result_id}
        header={
          <View style={styles.line}>
            <TranslatedText text={create_person} />
            <TranslatedText text={date} />
          </View>
        }
      />
    </OlderFrame>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12, justifyContent: 'space-between', padding: 16 },
});
