/*
 * Shows a fixed picture with the caller's title beneath it, centred in a column, to fill a page or
 * list that has nothing to show. It holds no state and leaves the wording to the caller.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { Colors } from '../../../utils/colors';

export const NoDocumentView = ({ title }: { title: string }) => (
  <View style={styles.column}>
    <Image source={Images.BASE_DOCUMENT} resizeMode="contain" style={styles.picture} />
    <Text style={styles.title}>{title}</Text>
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 20, paddingBottom: 25, paddingTop: 80 },
  picture: { height: 180, width: 215 },
  title: { ...textStyles.reading, color: Colors.gray_500 },
});
