/*
 * Lays out the pictures of a case in five equal places, read from its numbered url and name
 * fields. A press hands the picture to `onOpen` together with the patient's name, so that the
 * viewer needn't ask which slide is showing.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { MdtCase } from '../../../../api/records/mdtRooms';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { Thumbnail } from '../../../../Components/pictures/Thumbnail';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';

/** While it is open, a colleague may turn the slide and speak of the next patient. */
export type Picture = { uri: string; name?: string; patient?: string | null };

type Props = { disease: MdtCase; onOpen: (picture: Picture) => void };

/** Up to five pictures side by side, always as wide as a fifth of the slide */
export const CasePictures = ({ disease, onOpen }: Props) => (
  <View style={styles.pictures}>
    {([1, 2, 3, 4, 5] as const).map((place) => {
      // The `as const` above keeps the numbers literal, so the compiler checks `image_url_1` to
      // `image_url_5` against the fields of `MdtCase`.
      const uri = disease[`image_url_${place}`];
      const name = disease[`image_name_${place}`];
      // An empty place still takes its share of the row. If only pictures 1 and 3 exist, the third
      // stays in the middle and neither grows wider.
      if (!uri) return <View key={place} style={styles.place} />;
      return (
        <Touchable
          key={place}
          aria-label={name}
          onPress={() => onOpen({ uri, name, patient: disease.patient_name })}
          style={styles.place}
        >
          <Thumbnail
            alt=""
            source={uri}
            recyclingKey={uri}
            contentFit="cover"
            style={styles.picture}
          />
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', gap: 6 },
  place: { flex: 1, gap: 4 },
  picture: { aspectRatio: 16 / 15, backgroundColor: Colors.gray_100, borderRadius: 6 },
  name: { ...textStyles.caption, color: Colors.gray_700, textAlign: 'center' },
});
