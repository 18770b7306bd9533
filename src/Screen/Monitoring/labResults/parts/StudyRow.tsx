/*
 * Draws a study as a pressable row with its picture, name, patient and state. The state's text and
 * colour are looked up by the study's status, and the press is passed on to the caller.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import type { PacsItem } from '../../../../api/records/monitoring';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { Colors, getColor } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';

/**
 * Kept as literals by "as const", so each tx stays an exact text key and not just a string.
 */
const states = {
  1: { tx: 'Pacs.isProcessing', color: '#D67B00' },
  2: { tx: 'Pacs.finish', color: '#1EBB49' },
} as const;

const failed = { tx: 'Pacs.noProcess', color: getColor('red') } as const;

type Props = { study: PacsItem; onPress: () => void };

export const StudyRow = ({ study: { name, patient_name, status }, onPress }: Props) => {
  // The cast quiets the type checker and checks nothing at run time. A status that isn't in the
  // table gives undefined, and ?? then picks failed: 1 is processing, 2 is finished, 3 is failed.
  const { tx, color } = states[status as keyof typeof states] ?? failed;
  // While the row isn't pressed the second style is false, which React Native ignores.
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.frame}>
        <Image source={Images.PACS_DOCS_CIRCLE} style={styles.picture} />
      </View>
      <View style={styles.texts}>
        <TranslatedText text={name} style={styles.name} />
        <TranslatedText text={patient_name} style={styles.patient} />
        <TranslatedText tx={tx} style={[styles.patient, { color }]} />
      </View>
    </Pressable>
  );
};

/**
 * The state line borrows the patient's style; its own colour comes later in the list and wins.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, paddingVertical: 12 },
  pressed: { opacity: 0.6 },
  frame: { backgroundColor: Colors.gray_light, borderRadius: 12, overflow: 'hidden' },
  picture: { height: 60, width: 60 },
  texts: { flex: 1, gap: 4 },
  name: { color: Colors.neutral_90, fontFamily: FontPicker.bold, fontSize: normalize(15) },
  patient: { color: Colors.black_3, fontFamily: FontPicker.normal, fontSize: normalize(14) },
});
