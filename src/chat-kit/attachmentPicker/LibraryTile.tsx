/*
 * Draws one photo or film of the library as a square that can be ticked. It keeps no state of its
 * own: the parent says whether it is selected, and a touch is only reported through `onPress`.
 * Layers above the picture show the length of a film and the tick.
 */
import { type DimensionValue, Pressable, StyleSheet, Text, View } from 'react-native';
import { Photo } from '../../Components/pictures/Photo';
import { useText } from '../../i18n/useText';
import { clock } from '../../utils/clock';
import { chatTexts } from '../base/chatTexts';
import type { LibraryAsset } from '../base/nativeHandlers';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';

type Props = {
  /**
   * A film of 75 seconds shows 01:15. If its duration is missing or 0, only the symbol appears.
   */
  asset: LibraryAsset;
  isSelected: boolean;
  /**
   * The height follows from it, as the tile's `aspectRatio` is 1.
   */
  width: DimensionValue;
  onPress: () => void;
};

export const LibraryTile = ({ asset, isSelected, width, onPress }: Props) => {
  const t = useText();
  // `includes` accepts a plain 'video' as well as a longer type such as 'video/mp4'.
  const isFilm = asset.type.includes('video');
  return (
    <Pressable
      role="checkbox"
      aria-checked={isSelected}
      aria-label={`${t(isFilm ? 'Channel.video' : 'Channel.photo')}: ${asset.name}`}
      onPress={onPress}
      style={[styles.tile, { width }]}
    >
      <Photo alt="" source={asset.uri} recyclingKey={asset.uri} style={styles.picture} />
      {isFilm ? (
        <View style={styles.film}>
          <Icon name="Recorder" width={25} height={20} pathFill={colors.white} />
          {asset.duration ? <Text style={chatTexts.badge}>{clock(asset.duration)}</Text> : null}
        </View>
      ) : null}
      {isSelected ? (
        <View style={[styles.selected, { backgroundColor: colors.overlay }]}>
          <View style={[styles.mark, { backgroundColor: colors.white }]}>
            <Icon name="Check" width={16} height={16} />
          </View>
        </View>
      ) : null}
    </Pressable>
  );
};

/**
 * The margin of `selected` equals the padding of `tile`, so the overlay covers the picture and
 * leaves the gap between tiles free. The radius of `mark` is half its size, which makes it a
 * circle.
 */
const styles = StyleSheet.create({
  tile: { aspectRatio: 1, padding: 1 },
  picture: { flex: 1 },
  film: {
    alignItems: 'center',
    bottom: 5,
    flexDirection: 'row',
    justifyContent: 'space-between',
    left: 0,
    paddingHorizontal: 5,
    position: 'absolute',
    right: 0,
  },
  selected: { ...StyleSheet.absoluteFill, margin: 1 },
  mark: {
    alignItems: 'center',
    borderRadius: 12,
    height: 24,
    justifyContent: 'center',
    position: 'absolute',
    right: 8,
    top: 8,
    width: 24,
  },
});
