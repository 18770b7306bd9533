/*
 * Shows a patient's answers to one group of questions as a numbered list in a card. The ids from
 * the route go to `useSurveyAnswers`, and `Loaded` takes its query, calling `AnswerList` with the
 * loaded answers or showing the text for a missing survey. The screen keeps no state of its own.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { SurveyAnswer } from '../../../api/records/patients';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { BackHeader } from '../../../Components/headers/BackHeader';
import { Loaded } from '../../../Components/lists/Loaded';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors, getColor } from '../../../utils/colors';
import type { PatientParams } from '../routes';
import { useSurveyAnswers } from './queries';

/** What a patient has answered to one group of questions. */
export default function SurveyAnswerScreen() {
  const t = useText();
  const { goBack } = useOwnScreen();
  // `id` is the group of questions and not the patient; `user_id` says whose answers to load. The
  // order matters in the call below, as both have the same type there.
  const { id, user_id } = useRoute<RouteProp<PatientParams, 'SurveyAnswerScreen'>>().params;

  return (
    <ScreenFrame style={styles.frame}>
      <BackHeader title={t('SurveyAnswerScreen.title')} goback={goBack} />
      <Loaded
        query={useSurveyAnswers(id, user_id)}
        empty={<TranslatedText tx="SurveyAnswerScreen.noSurvey" style={styles.empty} />}
      >
        {(answers) => <AnswerList answers={answers} />}
      </Loaded>
    </ScreenFrame>
  );
}

/**
 * Numbers come from the position, so the answers must arrive in the order they are to be read:
 * index 0 shows "1." and has no line above it, index 1 shows "2." with one. A row without a
 * question or an answer stays in the list with that text blank, so the numbers after it don't
 * shift.
 */
const AnswerList = ({ answers }: { answers: SurveyAnswer[] }) => (
  <ScrollView contentContainerStyle={styles.page}>
    <View style={styles.card}>
      {answers.map(({ question, answer }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: answers have no ids and keep their order
        <View key={index} style={[styles.item, index > 0 && styles.line]}>
          <Text style={styles.number}>{index + 1}.</Text>
          <View style={styles.texts}>
            <Text style={styles.question}>{question?.content}</Text>
            <Text style={textStyles.reading}>{answer}</Text>
          </View>
        </View>
      ))}
    </View>
  </ScrollView>
);

/**
 * `texts` takes the width that the 25 of `number` leave, so long answers wrap beside the number
 * instead of running out of the card.
 */
const styles = StyleSheet.create({
  frame: { backgroundColor: getColor('main-bg-color') },
  page: { paddingBottom: 10, paddingHorizontal: 16, paddingTop: 20 },
  empty: { ...textStyles.reading, color: Colors.gray_500, padding: 20, textAlign: 'center' },
  card: {
    backgroundColor: Colors.white,
    borderColor: getColor('supper-blur-gray'),
    borderRadius: 8,
    borderWidth: 1,
    paddingHorizontal: 12,
  },
  item: { flexDirection: 'row', paddingVertical: 12 },
  line: { borderTopColor: Colors.blue_90, borderTopWidth: 1 },
  number: { ...textStyles.reading, color: getColor('sub-main-color'), width: 25 },
  texts: { flex: 1, gap: 6 },
  question: { ...textStyles.reading, color: getColor('sub-main-color') },
});
