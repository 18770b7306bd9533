/*
 * Draws a colored tile with an icon for the file's kind and its name beside it. The tile is a row
 * of two parts: a touchable that takes up the free width, and whatever children the parent adds at
 * the right.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { fileKindPicture } from '../../../../Components/files/fileKindPicture';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';
import { straightText } from '../../../../utils/tameText';
import { windowWidth } from '../../../../utils/window';

type Props = {
  name: string;
  /** As `fileTypes` names it */
  kind: string | null;
  /**
   * Covers the icon and the name. The children lie outside this touchable, so a button among them
   * handles its own taps without setting this one off.
   */
  onPress: () => void;
  /** Part of the screen's width */
  share?: number;
  /** Stands at the right. */
  children?: ReactNode;
};

/** A file that can't be shown itself. */
export const FileTile = ({ name, kind, onPress, share = 0.5, children }: Props) => {
  // Icon and background come from the same lookup, so they match. The width is worked out at each
  // render: with a window of 400 and the default share of 0.5 the tile is 200 wide.
  const { icon, background } = fileKindPicture(kind);
  return (
    <View style={[styles.tile, { backgroundColor: background, width: windowWidth * share }]}>
      <Touchable aria-label={name} onPress={onPress} style={styles.file}>
        <Image source={icon} resizeMode="contain" style={styles.icon} />
        <Text numberOfLines={1} style={styles.name}>
          {straightText(name)}
        </Text>
      </Touchable>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  tile: { alignItems: 'center', borderRadius: 8, flexDirection: 'row', height: 70, padding: 8 },
  file: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 8, height: '100%' },
  icon: { height: 36, width: 36 },
  name: { ...textStyles.quiet, color: Colors.neutral_90, flex: 1 },
});
