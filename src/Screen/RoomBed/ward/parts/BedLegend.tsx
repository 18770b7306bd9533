/*
 * Explains the two bed colours, reusing `bedColors` so that the squares follow the same
 * definition.
 */
import { StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { bedColors } from '../../records';
import { type SpanName, spans } from '../records';

/** A white bed has some time left in the chosen days; somebody may well be in it now. */
export const BedLegend = ({ span }: { span: SpanName }) => {
  const t = useText();
  // Lower case because the words stand in brackets after other text: 'This week' would become
  // '(this week)'. They name the span, since what counts as free time depends on the chosen days.
  const days = t(spans[span]).toLowerCase();
  return (
    <View style={styles.row}>
      <View style={[styles.bed, bedColors.free]} />
      <Text style={styles.text}>{`${t('RoomBedScreen.someFreeTime')} (${days})`}</Text>
      <View style={[styles.bed, bedColors.taken]} />
      <Text style={styles.text}>{t('RoomBedScreen.noFreeTime')}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 6,
    paddingBottom: 8,
    paddingHorizontal: 4,
  },
  bed: { borderRadius: 4, borderWidth: 1, height: 14, width: 14 },
  text: { ...textStyles.quiet, marginRight: 10 },
});
