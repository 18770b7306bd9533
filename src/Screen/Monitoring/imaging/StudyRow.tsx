/*
 * Draws one study of the imaging list as a pressable row: a picture, the study's name, the patient
 * and the state. The row keeps no state of its own; what a press does is up to the caller.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { PacsItem } from '../../../api/records/monitoring';
import { Touchable } from '../../../Components/buttons/Touchable';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { Colors } from '../../../utils/colors';
import { stateOf } from './records';

type Props = { study: PacsItem; onPress: () => void };

export const StudyRow = ({ study, onPress }: Props) => {
  const { name, patient_name } = study;
  // A status that isn't known still gives a label and a colour, so the last text is never without
  // them.
  const { label, color } = stateOf(study);
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <View style={styles.frame}>
        <Image source={Images.PACS_DOCS_CIRCLE} style={styles.picture} />
      </View>
      <View style={styles.texts}>
        <TranslatedText text={name} style={textStyles.strong} />
        <TranslatedText text={patient_name} style={textStyles.quiet} />
        <TranslatedText tx={label} style={[textStyles.quiet, { color }]} />
      </View>
    </Touchable>
  );
};

/**
 * The texts take the width that the 60 wide picture leaves.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, paddingVertical: 12 },
  frame: { backgroundColor: Colors.gray_light, borderRadius: 12, overflow: 'hidden' },
  picture: { height: 60, width: 60 },
  texts: { flex: 1, gap: 4 },
});
