/*
 * Draws one test result as a card with its name, day and doctor. A result with a pac is shown as
 * one that couldn't be processed and can't be opened.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { PersonTestResult } from '../../../../api/records/monitoring';
import { Card } from '../../../../Components/frame/Card';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { hospitalTime } from '../../../../utils/hospitalClock';
import { DAY } from '../../../../utils/timeFormats';

type Props = { result: PersonTestResult; onPress: () => void };

export const ResultCard = ({ result, onPress }: Props) => {
  const t = useText();
  // The mere presence of pac decides, so even an empty object counts. It does three things
  // together: it disables the card, takes away the arrow and adds the error text. Keep them in
  // step, or a card would promise a detail screen that it doesn't open.
  const { test_result_name, created_at, created_by, pac } = result;
  // Both fallbacks use ||, so an empty name is replaced just like a missing one. created_by may be
  // null, which ends in the text for an unknown creator.
  return (
    <Card disabled={!!pac} onPress={onPress} style={styles.card}>
      <View style={styles.head}>
        <TranslatedText text={test_result_name || t('TestList.noTestName')} style={styles.name} />
        {pac ? null : (
          <Image source={Images.ARROW_RIGHT} resizeMode="contain" style={styles.arrow} />
        )}
      </View>
      <View style={styles.cells}>
        <Cell
          tx="CareplanParticipatingDetail.TestReport.testDate"
          value={hospitalTime(created_at).format(DAY)}
        />
        <Cell tx="common.doctor" value={created_by?.name || t('TestList.noCreatorName')} />
      </View>
      {pac ? <TranslatedText tx="TestList.noProcessing" style={styles.broken} /> : null}
    </Card>
  );
};

/**
 * Defined after ResultCard, which is fine because it is looked up when a card is drawn, after the
 * module has loaded.
 */
const Cell = ({ tx, value }: { tx: TextKey; value: string }) => (
  <View style={styles.cell}>
    <TranslatedText tx={tx} style={textStyles.quiet} />
    <TranslatedText text={value} style={textStyles.text} />
  </View>
);

/**
 * The name takes the free width and so pushes the arrow to the right edge; the two cells share
 * their row equally.
 */
const styles = StyleSheet.create({
  card: { gap: 12, marginBottom: 12 },
  head: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  name: { ...textStyles.heading, flex: 1 },
  arrow: { height: 20, width: 20 },
  cells: { flexDirection: 'row' },
  cell: { flex: 1, gap: 4 },
  broken: { ...textStyles.text, color: Colors.error },
});
