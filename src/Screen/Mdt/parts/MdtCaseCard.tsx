/*
 * Shows a case as a card with its diagnosis, patient, day, doctor and state, and opens its detail
 * screen on a press. The texts and the state's colour come from helpers in records, while the
 * status decides on the highlight. A press logs first and then navigates with the whole case as
 * the parameter.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { MdtCase } from '../../../api/records/mdtRooms';
import { Card } from '../../../Components/frame/Card';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { logCaseEvent } from '../logMdtEvent';
import { caseStateOf, DISCUSSED, dayOfCase, patientText, plainDiagnosisOf } from '../records';

type Props = { disease: MdtCase; style?: StyleProp<ViewStyle> };

/** The case under discussion stands out. */
export const MdtCaseCard = ({ disease, style }: Props) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { status, doctor } = disease;
  const isNow = status === DISCUSSED;
  // False on an ordinary card, which a style array skips. It stands last in the arrays because its
  // white must override the text styles' own colour.
  const light = isNow && styles.light;
  // Its colour is used on the highlighted card too, so the one for DISCUSSED has to be legible on
  // blue_primary.
  const state = caseStateOf(disease);

  const open = () => {
    // A waiting case gives "Open waiting MTD case detail". For the case under discussion the
    // function isn't called, but the screen opens all the same.
    logCaseEvent((stage) => `Open ${stage} MTD case detail`, 'Disciplinary Disease List', disease);
    navigate('DisciplinaryDiseaseDetail', { disease });
  };

  // The caller's style comes last and can override the card's. An empty day or a missing doctor is
  // filtered out, so the bar appears only between two values.
  return (
    <Card onPress={open} style={[styles.card, isNow && styles.now, style]}>
      <Image
        source={Images.MDT_DISEASE}
        tintColor={isNow ? Colors.white : undefined}
        resizeMode="contain"
        style={styles.icon}
      />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[textStyles.strong, light]}>
          {plainDiagnosisOf(disease) || t('DisciplinaryDiseaseList.noDiagnostic')}
        </Text>
        <Text numberOfLines={1} style={[textStyles.text, light]}>
          {patientText(disease, t)}
        </Text>
        <Text numberOfLines={1} style={[textStyles.quiet, light]}>
          {[dayOfCase(disease), doctor?.name].filter(Boolean).join(' | ')}
        </Text>
        <TranslatedText tx={state.label} style={[textStyles.strong, { color: state.color }]} />
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, padding: 12 },
  now: { backgroundColor: Colors.blue_primary },
  icon: { height: 40, width: 40 },
  texts: { flex: 1, gap: 4 },
  light: { color: Colors.white },
});
