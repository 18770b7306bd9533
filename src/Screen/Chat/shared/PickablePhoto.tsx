/*
 * Draws a square photo that acts as a checkbox, dimmed and with a checked mark while it is picked.
 * It keeps no state: the parent passes isPicked and has to change it on onPress.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Photo } from '../../../Components/pictures/Photo';
import { Images } from '../../../Image/Images';
import { Colors } from '../../../utils/colors';
import { width_screen } from '../../../utils/window';

/** Three stand side by side. */
export const PHOTO_SIZE = width_screen / 3 - 5;

type Props = { uri: string; label: string; isPicked: boolean; onPress: () => void };

/** A photo to pick */
export const PickablePhoto = ({ uri, label, isPicked, onPress }: Props) => (
  <Pressable
    role="checkbox"
    aria-label={label}
    aria-checked={isPicked}
    onPress={onPress}
    style={styles.tile}
  >
    <Photo alt="" source={uri} transition={100} style={[styles.photo, isPicked && styles.picked]} />
    <Photo
      alt=""
      source={isPicked ? Images.radio_button_checked : Images.radio_button_unchecked}
      style={styles.mark}
    />
  </Pressable>
);

/**
 * The margins make up for the 5 that PHOTO_SIZE leaves out. On a window 390 wide a tile measures
 * 125, with 2.5 on either side 130, and three of them fill the row.
 */
const styles = StyleSheet.create({
  tile: { height: PHOTO_SIZE, margin: 2.5, width: PHOTO_SIZE },
  photo: { backgroundColor: Colors.gray_300, flex: 1 },
  picked: { opacity: 0.6 },
  mark: { height: 24, position: 'absolute', right: 4, top: 4, width: 24 },
});
