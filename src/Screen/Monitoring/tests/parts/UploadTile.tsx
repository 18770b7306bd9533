/*
 * Draws a dashed tile with an icon and a label, which calls onPress and leaves it to the caller
 * what happens then.
 */
import { Image, Pressable, StyleSheet } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';

export const UploadTile = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    role="link"
    onPress={onPress}
    style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
  >
    <Image source={Images.ADD_BLUE} style={styles.icon} />
    <TranslatedText tx="Pacs.uploadFile" style={styles.text} />
  </Pressable>
);

/**
 * The pressed style comes after tile in the style array and only adds a background, so the tile
 * keeps its size and border while a finger is on it.
 */
const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    borderColor: Colors.blue_5,
    borderRadius: 16,
    borderStyle: 'dashed',
    borderWidth: 1,
    gap: 8,
    marginBottom: 8,
    padding: 16,
  },
  pressed: { backgroundColor: Colors.primary_50 },
  icon: { height: 28, width: 28 },
  text: { color: Colors.blue_5, fontFamily: FontPicker.bold, fontSize: normalize(14) },
});
