/*
 * Shows one advice in full: its day, its text and its numbered to-dos with their frequency. The
 * route brings the advice as it was when tapped, but an entry with the same id in the plan's list
 * takes its place.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { textStyles } from '../../../Components/texts/textStyles';
import { hospitalTime } from '../../../utils/hospitalClock';
import { DAY } from '../../../utils/timeFormats';
import type { CareplanParams } from '../routes';
import { PatientHeader } from '../shared/PatientHeader';
import { NumberBadge } from './parts/NumberBadge';
import { useAdvice } from './queries';

export default function DoctorAdviceDetail() {
  // The tapped copy remains the fallback in two cases: the list has no rows yet, or the id isn't
  // among the rows it has.
  const { data, planId } = useRoute<RouteProp<CareplanParams, 'DoctorAdviceDetail'>>().params;
  // `data` lacks the to-dos if the advice was tapped while they were still being saved.
  const advice = useAdvice(planId, false).rows?.find(({ id }) => id === data.id) ?? data;
  return (
    <ScreenFrame>
      <PatientHeader of={{ planId }} day={hospitalTime(advice.updated_at).format(DAY)} />
      <ScrollView contentContainerStyle={styles.page}>
        <Text role="heading" style={textStyles.large}>
          {advice.content}
        </Text>
        {advice.todos?.map(({ content, frequency_value, frequency_unit }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
          <View key={index} style={styles.todo}>
            <NumberBadge number={index + 1} />
            <View style={styles.texts}>
              <Text style={textStyles.reading}>{content}</Text>
              <Text style={textStyles.quiet}>{`${frequency_value} ${frequency_unit}`}</Text>
            </View>
          </View>
        ))}
      </ScrollView>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, padding: 16 },
  todo: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
});
