/*
 * Shows the photos and videos of a conversation as a grid of square tiles, with a label for the
 * month of the topmost row floating above it. Photos gets its pages from useChannelPhotos and
 * draws a PhotoTile for each. Pressing a tile puts a gallery into the state from useCover, which
 * is why the screen wraps everything in CoverHost.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { PagedList } from '../../../Components/lists/PagedList';
import { Photo } from '../../../Components/pictures/Photo';
import { useCover } from '../../../chat-kit/attachments/cover';
import { getResizedImageUrl } from '../../../chat-kit/attachments/getResizedImageUrl';
import { fromOldest, type GalleryPhoto } from '../../../chat-kit/attachments/photosOf';
import { VideoThumbnail } from '../../../chat-kit/attachments/VideoThumbnail';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { colors } from '../../../chat-kit/base/theme';
import { CoverHost } from '../../../chat-kit/conversation/CoverHost';
import { useText } from '../../../i18n/useText';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import { Colors } from '../../../utils/colors';
import { localTime } from '../../../utils/dates';
import { ScreenHeader } from '../parts/ScreenHeader';
import { NothingHere } from './parts/NothingHere';
import { OpenedChannel } from './parts/OpenedChannel';
import { useChannelPhotos } from './queries';
import '../../../chat-kit/base/deviceHandlers';
import { DAY, MONTH } from '../../../utils/timeFormats';

const COLUMNS = 3;
/**
 * Width and height asked of getResizedImageUrl. The tile on the screen gets its size from its
 * column and its aspect ratio, not from this number.
 */
const SIDE = 260;

/**
 * Leaves out the year while it is clear. During 2025 a photo of March 2025 gives the short month
 * by 'MMM', while one of March 2024 goes through the MONTH format. Both times are local, so the
 * turn of the year is the reader's own.
 */
const monthOf = ({ created_at }: GalleryPhoto) => {
  const time = localTime(created_at);
  return time.format(time.isSame(localTime(), 'year') ? 'MMM' : MONTH);
};

const Photos = ({ channel }: { channel: ChatChannel }) => {
  const t = useText();
  const cover = useCover();
  // These rows also feed the gallery: it gets those loaded at the moment of the press, put in
  // order by fromOldest, and starts at the pressed photo. Photos of pages not loaded by then
  // aren't in it.
  const pages = useChannelPhotos(channel);
  // Undefined until the list reports a top row, and no month label is drawn until then.
  const [top, setTop] = useState<GalleryPhoto>();
  return (
    <>
      <PagedList
        onTopRow={setTop}
        pages={pages}
        columns={COLUMNS}
        renderRow={(photo) => (
          <PhotoTile
            photo={photo}
            onPress={() =>
              cover.setState({
                gallery: { channel, photos: fromOldest(pages.rows ?? []), start: photo },
              })
            }
          />
        )}
        emptyComponent={
          <NothingHere
            icon="Picture"
            title={t('Channel.noMedia')}
            details={t('Channel.photoVideoHere')}
          />
        }
      />
      {top ? (
        <View aria-hidden pointerEvents="none" style={styles.place}>
          <Text
            style={[
              styles.month,
              { backgroundColor: colors.grey_whisper, color: colors.grey_dark },
            ]}
          >
            {monthOf(top)}
          </Text>
        </View>
      ) : null}
    </>
  );
};

/**
 * The button's label names the kind and the day, so the picture inside has an empty alt and isn't
 * read out a second time.
 */
const PhotoTile = ({ photo, onPress }: { photo: GalleryPhoto; onPress: () => void }) => {
  const t = useText();
  const { type, uri, attachment, created_at } = photo;
  // Whatever isn't a video counts as a photo, here as well as in the choice between VideoThumbnail
  // and Photo below.
  const kind = t(type === 'video' ? 'Channel.video' : 'Channel.photo');
  return (
    <Pressable
      role="button"
      aria-label={`${kind}, ${localTime(created_at).format(DAY)}`}
      onPress={onPress}
      style={styles.tile}
    >
      {type === 'video' ? (
        <VideoThumbnail thumb_url={attachment.thumb_url} />
      ) : (
        <Photo
          alt=""
          source={getResizedImageUrl({ url: uri, width: SIDE, height: SIDE })}
          recyclingKey={uri}
          style={styles.photo}
        />
      )}
    </Pressable>
  );
};

/** The photos and films of a conversation */
export default function ChannelImagesScreen() {
  const t = useText();
  return (
    <ScreenFrame>
      <ScreenHeader titleText={t('Channel.photoAndVideo')} />
      <CoverHost>
        <OpenedChannel>{(channel) => <Photos channel={channel} />}</OpenedChannel>
      </CoverHost>
    </ScreenFrame>
  );
}

/**
 * The place of the month label spans the full width over the list, so that its content can be
 * centred. It takes no touches, or the tiles beneath that strip couldn't be pressed.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center', left: 0, position: 'absolute', right: 0, top: 64 },
  month: {
    ...chatTexts.caption,
    borderRadius: 10,
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 3,
  },
  tile: { aspectRatio: 1, padding: 1 },
  photo: { backgroundColor: Colors.gray_195, flex: 1 },
});
