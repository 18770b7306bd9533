/*
 * Draws a logo beside a framed box with a magnifier and a line of text. Nothing can be typed here:
 * the box is plain views, and the whole row is one button that opens the search screen.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';

/** Looks like a search field and opens the search of the clinical reference. */
export const HomeReferenceEntry = () => {
  const { navigate } = useOwnScreen();
  return (
    <Touchable onPress={() => navigate('UpToDate')} style={styles.row}>
      <Image source={Images.UP_TO_DATE_LOGO} style={styles.logo} />
      <View style={styles.field}>
        <Image source={Images.GRAY_SEARCH} style={styles.icon} />
        <Text numberOfLines={1} style={styles.text}>
          UpToDate search
        </Text>
      </View>
    </Touchable>
  );
};

/**
 * Text and field both take the free width, so the logo and the magnifier keep their sizes and a
 * long line is cut at the end of the field.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, marginHorizontal: 24 },
  logo: { height: 36, width: 36 },
  field: {
    alignItems: 'center',
    borderColor: Colors.gray_300,
    borderRadius: 8,
    borderWidth: 1,
    flex: 1,
    flexDirection: 'row',
    gap: 8,
    height: 44,
    paddingHorizontal: 12,
  },
  icon: { height: 20, width: 20 },
  text: { ...textStyles.quiet, flex: 1 },
});
