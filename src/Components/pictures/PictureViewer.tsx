/*
 * Keeps the place of the picture in view as state and has the strip, the two buttons and a drag
 * over an enlarged picture change it through one function. The place goes down to the strip, which
 * scrolls there; a swipe comes back with the picture's id, which is its place in the array.
 * Zooming reported from below makes the strip stand still, and a pull downwards fades the ground,
 * the bar and the lower texts through one shared opacity.
 */
import { useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { IconButton } from '../buttons/IconButton';
import { Modal } from '../dialogs/Modal';
import { whiteTexts } from '../texts/whiteTexts';
import { PictureStrip } from './PictureStrip';
import { usePullFade } from './usePullFade';
import { ZoomArea } from './ZoomArea';

type Props = {
  /** Their addresses */
  pictures: string[];
  /** The place of the one that is seen first */
  start?: number;
  /**
   * Also the label of the dialog; a missing or empty one gives way to the general text.
   */
  caption?: string;
  /**
   * Hears of each turn with the new place, counted from 0, but not of the place shown first.
   */
  onTurn?: (place: number) => void;
  onClose: () => void;
};

/** Pictures over the whole screen, to be turned and zoomed; a pull downwards closes them. */
export const PictureViewer = ({ pictures, start = 0, caption, onTurn, onClose }: Props) => {
  const t = useText();
  // `start` counts at the first render; a later change of it moves nothing while the viewer stays
  // mounted.
  const [index, setIndex] = useState(start);
  // Turning away makes the former picture `isAside`, so it gets whole and reports that through
  // `onZoom`, which lets the strip scroll again.
  const [isZoomed, setZoomed] = useState(false);
  const { onPull, opacity } = usePullFade();
  // Places count from 0 and names from 1: place 2 is read out as picture 3.
  const nameOf = (place: number) => `${t('components.image')} ${place + 1}`;
  const turnTo = (place: number) => {
    setIndex(place);
    onTurn?.(place);
  };

  /** A button that leads to another picture; it keeps its place where there is none. */
  const way = (icon: typeof Images.LEFT, place: number) => (
    <View style={styles.way}>
      {place in pictures ? (
        <IconButton
          icon={icon}
          label={nameOf(place)}
          onPress={() => turnTo(place)}
          iconStyle={styles.icon}
        />
      ) : null}
    </View>
  );

  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="slide"
      label={caption || t('components.image')}
      onRequestClose={onClose}
    >
      <Animated.View style={[styles.ground, { opacity }]} />
      <SafeAreaView style={styles.screen}>
        <Animated.View style={[styles.bar, { opacity }]}>
          <IconButton
            icon={Images.CLOSE_BLACK}
            label={t('common.close')}
            onPress={onClose}
            iconStyle={styles.icon}
          />
        </Animated.View>
        <PictureStrip
          // The same picture may stand there twice.
          pictures={pictures.map((uri, id) => ({ id, uri }))}
          index={index}
          isStill={isZoomed}
          onTurn={({ id }) => turnTo(id)}
          renderPicture={({ id, uri }) => (
            <ZoomArea
              uri={uri}
              label={nameOf(id)}
              isAside={id !== index}
              onPullDown={onClose}
              onPull={onPull}
              onTurn={(step) => {
                // A step beyond either end is dropped and the picture stays enlarged: with three
                // pictures, place 2 and step 1 give 3, which isn't in the array.
                if (index + step in pictures) turnTo(index + step);
              }}
              onZoom={setZoomed}
            />
          )}
        />
        <Animated.View style={{ opacity }}>
          {caption ? (
            <Text numberOfLines={3} style={styles.caption}>
              {caption}
            </Text>
          ) : null}
          {pictures.length > 1 ? (
            <View style={[styles.bar, styles.ways]}>
              {way(Images.LEFT, index - 1)}
              <Text style={styles.count}>
                {index + 1} / {pictures.length}
              </Text>
              {way(Images.RIGHT, index + 1)}
            </View>
          ) : null}
        </Animated.View>
      </SafeAreaView>
    </Modal>
  );
};

const text = whiteTexts.reading;

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, backgroundColor: Colors.black },
  screen: { flex: 1 },
  bar: { alignItems: 'center', flexDirection: 'row', height: 56, paddingHorizontal: 12 },
  ways: { gap: 24, justifyContent: 'center' },
  way: { alignItems: 'center', width: 44 },
  icon: { tintColor: Colors.white },
  count: text,
  caption: { ...text, padding: 16, textAlign: 'center' },
});
