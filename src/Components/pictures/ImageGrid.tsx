/*
 * Splits at most five pictures into two groups and gives each picture a pressable tile. With five,
 * two stacked tiles stand beside three; with fewer, one tile lies above a row of the others. The
 * last tile of the second group can carry a "+n" layer, and the press handler is told whether the
 * pressed tile has it.
 */
import type { ImageProps, ImageStyle } from 'expo-image';
import { memo } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { width_screen } from '../../utils/window';
import { Touchable } from '../buttons/Touchable';
import { whiteTexts } from '../texts/whiteTexts';
import { Photo } from './Photo';

type Props = {
  source: { uri: string }[];
  width?: number;
  height?: number;
  /** The second group's share of the grid when it holds two pictures or more. */
  ratio?: number;
  onPressImage?: (
    event: GestureResponderEvent,
    uri: string,
    place: { isLastImage: boolean },
  ) => void;
  /** A tile keeps the touch from what it lies in, which then has to be told of it here. */
  onLongPress?: () => void;
  /** Shown on the last tile, also when every picture has a tile. */
  numberImagesToShow?: number;
  styles?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  imageProps?: Partial<ImageProps>;
  textStyles?: StyleProp<TextStyle>;
};

const MAX_TILES = 5;

/** Up to five pictures side by side; the last one tells how many more there are. */
export const ImageGrid = memo(
  ({
    source,
    width = width_screen,
    height = 400,
    ratio = 1 / 3,
    onPressImage,
    onLongPress,
    numberImagesToShow,
    styles: frameStyle,
    imageStyle,
    imageProps,
    textStyles,
  }: Props) => {
    // Stays above the early return, since hooks must run in the same order on each render, also
    // when `source` becomes empty.
    const t = useText();
    const pictures = source.slice(0, MAX_TILES);
    if (pictures.length === 0) return null;

    const hasColumns = pictures.length === MAX_TILES;
    const first = pictures.slice(0, hasColumns ? 2 : 1);
    const second = pictures.slice(first.length);
    // A lone second picture gets half the grid, and without a second group the share is 0, so the
    // first fills everything. Three pictures with the default ratio give 2/3 and 1/3.
    const share = second.length > 1 ? ratio : second.length / 2;
    // Eight pictures without a given number make 3; three make -2, which `isCounted` keeps off the
    // screen.
    const more = numberImagesToShow ?? source.length - MAX_TILES;
    const isCounted = numberImagesToShow !== undefined || more > 0;

    const renderGroup = (group: typeof pictures, start: number, size: number) => (
      <View style={{ flex: size, flexDirection: hasColumns ? 'column' : 'row' }}>
        {group.map(({ uri }, index) => {
          // Counts through both groups: with five pictures the second group starts at 2, so its
          // tiles are 2, 3 and 4.
          const place = start + index;
          // `start > 0` leaves a single picture without a layer even when a number was given.
          // Without a count this stays false for the last tile too, and `onPressImage` gets that
          // same value. The counted tile also goes without `imageProps`.
          const isLastImage = isCounted && start > 0 && place === pictures.length - 1;
          return (
            <Touchable
              key={place}
              aria-label={`${t('components.image')} ${place + 1}${isLastImage ? ` +${more}` : ''}`}
              onPress={(event) => onPressImage?.(event, uri, { isLastImage })}
              onLongPress={onLongPress}
              style={styles.tile}
            >
              <Photo
                alt=""
                source={uri}
                cachePolicy="memory-disk"
                {...(isLastImage ? undefined : imageProps)}
                style={[styles.picture, imageStyle]}
              />
              {isLastImage ? (
                <View style={styles.layer}>
                  <Text style={[whiteTexts.huge, textStyles]}>+{more}</Text>
                </View>
              ) : null}
            </Touchable>
          );
        })}
      </View>
    );

    return (
      <View style={[{ flexDirection: hasColumns ? 'row' : 'column', height, width }, frameStyle]}>
        {renderGroup(first, 0, 1 - share)}
        {second.length > 0 ? renderGroup(second, first.length, share) : null}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  tile: { flex: 1 },
  picture: {
    backgroundColor: Colors.gray_300,
    borderColor: Colors.white,
    borderWidth: 1,
    flex: 1,
  },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: Colors.mist_50,
    justifyContent: 'center',
  },
});
