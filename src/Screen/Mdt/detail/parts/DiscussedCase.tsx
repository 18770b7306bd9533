/*
 * Shows the case under discussion as a card with its state and diagnosis, and opens that case when
 * pressed. The whole record travels with the navigation, not just an id.
 */
import { StyleSheet, Text } from 'react-native';
import type { MdtCase } from '../../../../api/records/mdtRooms';
import { Card } from '../../../../Components/frame/Card';
import { whiteTexts } from '../../../../Components/texts/whiteTexts';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import { caseStateOf, plainDiagnosisOf } from '../../records';

/** The case that the meeting is about at this moment */
export const DiscussedCase = ({ disease }: { disease: MdtCase }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // An empty diagnosis also falls back to the translated placeholder, so the state is never
  // followed by a bare colon. Long titles are cut to one line.
  const title = plainDiagnosisOf(disease) || t('DisciplinaryDiseaseList.noDiagnostic');
  return (
    <Card onPress={() => navigate('DisciplinaryDiseaseDetail', { disease })} style={styles.card}>
      <Text numberOfLines={1} style={whiteTexts.strong}>
        {t(caseStateOf(disease).label)}: {title}
      </Text>
    </Card>
  );
};

const styles = StyleSheet.create({ card: { backgroundColor: Colors.blue_primary, padding: 12 } });
