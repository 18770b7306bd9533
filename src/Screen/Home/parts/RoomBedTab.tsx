/*
 * Shows two bed figures side by side in one card, which opens the bed screen on a tap. The summary
 * comes from the parent and may be missing, while it loads for instance; the card is then drawn
 * all the same, with dashes for figures.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { HomeBedSummary } from '../../../api/records/beds';
import { Card } from '../../../Components/frame/Card';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import type { TextKey } from '../../../i18n/textKey';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { BlockTitle } from './BlockTitle';

/**
 * Only a missing value becomes a dash. A real 0 stays "0", which the ?? ensures: with || a ward
 * without empty beds would look as if its figure were unknown.
 */
const Figure = ({ tx, value }: { tx: TextKey; value?: number }) => (
  <View style={styles.figure}>
    <Text style={styles.value}>{value ?? '–'}</Text>
    <TranslatedText tx={tx} style={styles.label} />
  </View>
);

/** This week's beds of the workspace. */
export const RoomBedTab = ({ beds }: { beds?: HomeBedSummary }) => {
  const { navigate } = useOwnScreen();
  return (
    <View style={styles.block}>
      <BlockTitle tx="RoomBedScreen.bedManagement" />
      <Card onPress={() => navigate('RoomBedScreen')} style={styles.card}>
        <Figure tx="RoomBedScreen.bedReservation" value={beds?.total_patient} />
        <View style={styles.line} />
        <Figure tx="RoomBedScreen.emptyBed" value={beds?.empty_bed_count} />
      </Card>
    </View>
  );
};

/**
 * Without gap or side padding on the card, the two figures of flex 1 split the width evenly and
 * the line of width 1 stands in the middle. The line has no height of its own: it stretches to
 * that of the row.
 */
const styles = StyleSheet.create({
  block: { gap: 8 },
  card: { flexDirection: 'row', gap: 0, paddingHorizontal: 0 },
  figure: { alignItems: 'center', flex: 1, gap: 4, paddingHorizontal: 8 },
  value: { ...textStyles.huge, color: Colors.blue_primary },
  label: { ...textStyles.quiet, textAlign: 'center' },
  line: { backgroundColor: Colors.gray_300, width: 1 },
});
