/*
 * Shows the photos and films of a chat in a modal and holds the state that its parts share: the id
 * of the one shown, whether it is zoomed, and whether the bars and the grid are out. usePhotosLeft
 * narrows the opened list, and the strip, the footer and the grid all draw from what is left. A
 * turn in one of them comes back through turnTo, which sets the id; the next render works out the
 * index from it. Slides report a pull to usePullFade, whose opacity the white ground and the bars
 * share.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '../../Components/dialogs/Modal';
import { PictureStrip } from '../../Components/pictures/PictureStrip';
import { usePullFade } from '../../Components/pictures/usePullFade';
import { useText } from '../../i18n/useText';
import type { OpenGallery } from '../attachments/cover';
import type { GalleryPhoto } from '../attachments/photosOf';
import { colors } from '../base/theme';
import { FilmSlide } from './FilmSlide';
import { FOOTER, GalleryFooter } from './GalleryFooter';
import { GalleryHeader } from './GalleryHeader';
import { PhotoGrid } from './PhotoGrid';
import { PhotoSlide } from './PhotoSlide';
import { usePhotosLeft } from './usePhotosLeft';

type Props = OpenGallery & { onClose: () => void };

/** Photos and films of a chat over the whole screen, to be turned, zoomed and played */
const ImageGallery = ({ channel, start, onClose, ...open }: Props) => {
  const t = useText();
  const { top, bottom } = useSafeAreaInsets();
  // The id is kept instead of the index, so the same photo stays when others leave the list: with
  // a, b and c open at c, losing a moves the index from 2 to 1.
  const [shownId, setShownId] = useState(start.id);
  const photos = usePhotosLeft(channel, open.photos, shownId, onClose);
  const [areBarsShown, setBarsShown] = useState(true);
  const [isZoomed, setZoomed] = useState(false);
  const [isGridOpen, setGridOpen] = useState(false);
  const { onPull, opacity } = usePullFade();
  // findIndex gives -1 once the shown photo has left the list. The 0 keeps the index valid for
  // that render, until usePhotosLeft has called onClose.
  const index = Math.max(
    photos.findIndex(({ id }) => id === shownId),
    0,
  );
  const photo = photos[index];
  // An empty list has no photo at 0. This return must stay below the hooks, as React needs the
  // same ones in each render.
  if (!photo) return null;

  const turnTo = ({ id }: GalleryPhoto) => {
    setShownId(id);
    // The zoom belonged to the photo just left. If it stayed true, the strip would still be told
    // to keep still.
    setZoomed(false);
  };
  const toggleBars = () => setBarsShown(!areBarsShown);

  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="slide"
      label={t('Channel.photoAndVideo')}
      onRequestClose={onClose}
    >
      <View style={styles.screen}>
        <Animated.View
          style={[StyleSheet.absoluteFill, { backgroundColor: colors.white, opacity }]}
        />
        <PictureStrip
          pictures={photos}
          index={index}
          isStill={isZoomed}
          onTurn={turnTo}
          renderPicture={(one) =>
            one.type === 'video' ? (
              <FilmSlide
                photo={one}
                isShown={one === photo}
                controlsAt={areBarsShown ? FOOTER + bottom : undefined}
                onTap={toggleBars}
                onPullDown={onClose}
                onPull={onPull}
              />
            ) : (
              <PhotoSlide
                photo={one}
                isAside={one !== photo}
                onPullDown={onClose}
                onPull={onPull}
                onTap={toggleBars}
                onTurn={(step) => {
                  // Past either end there is nothing to turn to: of five photos, index 4 with step
                  // 1 gives 5, and index 0 with step -1 gives -1, both undefined.
                  const next = photos[index + step];
                  if (next) turnTo(next);
                }}
                onZoom={setZoomed}
              />
            )
          }
        />
        {areBarsShown ? (
          <Animated.View style={[styles.bars, { opacity }]}>
            <GalleryHeader photo={photo} top={top} onClose={onClose} />
            <GalleryFooter
              photos={photos}
              index={index}
              bottom={bottom}
              onTurn={turnTo}
              onOpenGrid={() => setGridOpen(true)}
            />
          </Animated.View>
        ) : null}
        {isGridOpen ? (
          <PhotoGrid
            photos={photos}
            onClose={() => setGridOpen(false)}
            onChoose={(chosen) => {
              // The grid lists the photos in reverse, which does no harm here, as turnTo goes by
              // the id and not by the place.
              turnTo(chosen);
              setGridOpen(false);
            }}
          />
        ) : null}
      </View>
    </Modal>
  );
};

export default ImageGallery;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bars: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
