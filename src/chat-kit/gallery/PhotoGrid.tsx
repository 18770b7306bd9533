/*
 * Lays photos out as square cells in a bottom sheet, in the reverse of the order given. A film is
 * shown by its thumbnail; a picture goes through SmallPhoto, which asks for a reduced version and
 * turns to ownPhoto when loading has failed. The grid remembers no choice: a press hands the photo
 * to onChoose, and it is for the caller to close the sheet.
 */
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { BottomSheet } from '../../Components/dialogs/BottomSheet';
import { Photo } from '../../Components/pictures/Photo';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { useText } from '../../i18n/useText';
import { getResizedImageUrl } from '../attachments/getResizedImageUrl';
import { ownPhoto } from '../attachments/ownPhotos';
import type { GalleryPhoto } from '../attachments/photosOf';
import { useLoadingImage } from '../attachments/useLoadingImage';
import { VideoThumbnail } from '../attachments/VideoThumbnail';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { KitButton } from '../icons/KitButton';

/**
 * The cell width follows from it, 100 / 3 or about 33.33%, so a row stays filled if this changes.
 */
const COLUMNS = 3;
/**
 * Pictures are asked for at twice this, 260 by 260, whatever width the cells really get.
 */
const SIDE = 130;

const SmallPhoto = ({ uri }: { uri: string }) => {
  // The hook is given the full uri, although Photo loads the reduced address first; a failure of
  // that one reaches the hook through onError.
  const { state, onError } = useLoadingImage(uri);
  const small = getResizedImageUrl({ url: uri, width: 2 * SIDE, height: 2 * SIDE });
  return (
    <Photo
      alt=""
      source={state === 'failed' ? ownPhoto(uri) : small}
      onError={onError}
      style={[styles.picture, { backgroundColor: colors.grey_whisper }]}
    />
  );
};

type Props = {
  photos: GalleryPhoto[];
  onChoose: (photo: GalleryPhoto) => void;
  onClose: () => void;
};

/** All photos small, the newest first; a touch chooses one. */
export const PhotoGrid = ({ photos, onChoose, onClose }: Props) => {
  const t = useText();
  // The list is copied before it is reversed, as reverse works in place and the caller finds
  // photos in the same array by their index.
  return (
    <BottomSheet
      visible
      onClose={onClose}
      label={t('Channel.photoAndVideo')}
      ownScroll
      style={styles.sheet}
    >
      <View style={styles.header}>
        <View style={styles.balance} />
        <TranslatedText tx="Channel.photoAndVideo" style={styles.title} />
        <KitButton icon="Close" label={t('common.close')} color={colors.black} onPress={onClose} />
      </View>
      <FlatList
        data={[...photos].reverse()}
        numColumns={COLUMNS}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <Pressable
            role="button"
            aria-label={t(item.type === 'video' ? 'Channel.video' : 'Channel.photo')}
            onPress={() => onChoose(item)}
            style={styles.cell}
          >
            {item.type === 'video' ? (
              <VideoThumbnail thumb_url={item.attachment.thumb_url} />
            ) : (
              <SmallPhoto uri={item.uri} />
            )}
          </Pressable>
        )}
      />
    </BottomSheet>
  );
};

/**
 * The empty balance is as wide as the KitButton on the other side, 44, so the title sits in the
 * middle of the sheet and not left of it.
 */
const styles = StyleSheet.create({
  sheet: { height: '75%', paddingTop: 4 },
  header: { alignItems: 'center', flexDirection: 'row', paddingHorizontal: 4 },
  balance: { width: 44 },
  title: { ...chatTexts.heading, flex: 1, textAlign: 'center' },
  cell: { aspectRatio: 1, padding: 1, width: `${100 / COLUMNS}%` },
  picture: { flex: 1 },
});
