/*
 * Draws the small slide for the card that a meeting becomes when another screen opens. Head and
 * patient come from the same functions as on the large slide, so both name a case alike.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { MdtCase } from '../../../../api/records/mdtRooms';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';
import { FontPicker } from '../../../../utils/FontPicker';
import type { Presentation } from '../presentation';
import { slideHead, slidePatient } from './slideTexts';
import { TitleSlide } from './TitleSlide';

type Props = { shown: Presentation; name: string; day: Date; cases?: readonly MdtCase[] };

/** On the card: which case is being discussed */
export const SlideViewMini = ({ shown, name, day, cases = [] }: Props) => {
  // The title stands in whenever no case is found: for null, for 'end', for an unknown id, and
  // while `cases` is left out because nothing has loaded. All of these give -1, and there is no
  // case at that index.
  const place = cases.findIndex(({ id }) => id === shown.showing_id);
  const disease = cases[place];
  if (!disease) return <TitleSlide isSmall name={name} day={day} />;
  const { title, approved } = slideHead(disease, place, shown.language);
  return (
    <View style={styles.slide}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
        {approved}
      </Text>
      <Text numberOfLines={3} style={styles.patient}>
        {slidePatient(disease, shown.language)}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  slide: { backgroundColor: Colors.white, flex: 1, gap: 4, padding: 8 },
  title: { ...textStyles.caption, color: Colors.neutral_90, fontFamily: FontPicker.bold },
  patient: { ...textStyles.caption, color: Colors.neutral_90 },
});
