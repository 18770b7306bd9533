/*
 * Lays out the pictures and films of a message as tiles and opens the touched one through
 * useOpenPhoto. buildGallery decides the sizes and the groups, which stand as columns or as rows.
 * Each tile is then drawn as a video thumbnail or as a photo whose address asks for a fitting
 * size. The last tile tells how many more there are.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { whiteTexts } from '../../Components/texts/whiteTexts';
import { useText } from '../../i18n/useText';
import type { ChatAttachment } from '../../platform/chat/records';
import { colors } from '../base/theme';
import { buildGallery, MAX_TILES, originalSize, type Tile } from './galleryLayout';
import { getResizedImageUrl } from './getResizedImageUrl';
import type { AttachmentProps } from './MessageFiles';
import { PhotoTile } from './PhotoTile';
import { useOpenPhoto } from './useOpenPhoto';
import { VideoThumbnail } from './VideoThumbnail';

/** A stored picture in the size that fills its tile */
const urlFor = ({ attachment, width, height }: Tile) => {
  const url = attachment.image_url ?? '';
  const original = originalSize(attachment);
  if (!original) return getResizedImageUrl({ url, width, height });
  // Also of one that is said to be small: only its sender says so.
  const scale = Math.min(Math.max(width / original.width, height / original.height), 1);
  const size = { width: original.width * scale, height: original.height * scale };
  return getResizedImageUrl({ url, ...size });
};

type Props = Omit<AttachmentProps, 'attachment'> & { attachments: ChatAttachment[] };

/** The pictures and films of a message side by side; a touch shows them over the whole screen. */
export const Gallery = ({ message, attachments, onLongPress }: Props) => {
  const t = useText();
  const open = useOpenPhoto(message);
  const { width, height, isColumns, groups } = buildGallery(attachments);
  // Only a lone picture whose size is known may be shown whole.
  const isAlone = attachments.length === 1;
  // The layout's final tile carries the count. It is undefined if there are no groups.
  const last = groups.at(-1)?.at(-1);
  // Zero or less means that every attachment has a tile, and no count is drawn.
  const more = attachments.length - MAX_TILES;

  const renderTile = (tile: Tile) => {
    const { attachment } = tile;
    const name = attachment.title ?? attachment.fallback;
    const kind = t(attachment.type === 'video' ? 'Channel.video' : 'Channel.photo');
    const touch = {
      onPress: () => open(attachment),
      onLongPress,
      style: [
        styles.tile,
        { backgroundColor: colors.grey_whisper },
        { height: tile.height - GAP, width: tile.width - GAP },
      ],
    };
    const label = name ? `${kind}: ${name}` : kind;
    // The place in the whole message, not in the group, tells the tiles apart, even if two have
    // the same address.
    const key = attachments.indexOf(attachment);
    const count =
      more > 0 && tile === last ? (
        <View style={[styles.more, { backgroundColor: colors.overlay }]}>
          <Text style={whiteTexts.huge}>+{more}</Text>
        </View>
      ) : null;
    return attachment.type === 'video' ? (
      <Pressable key={key} role="button" aria-label={label} {...touch}>
        <VideoThumbnail thumb_url={attachment.thumb_url} />
        {count}
      </Pressable>
    ) : (
      <PhotoTile
        key={key}
        url={urlFor(tile)}
        label={label}
        isWhole={isAlone && !!originalSize(attachment)}
        {...touch}
      >
        {count}
      </PhotoTile>
    );
  };
  return (
    <View
      style={[
        styles.gallery,
        { flexDirection: isColumns ? 'row' : 'column' },
        { height: height - GAP, width: width - GAP },
      ]}
    >
      {groups.map((group, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the groups of a layout keep their places
        <View key={place} style={[styles.group, { flexDirection: isColumns ? 'column' : 'row' }]}>
          {group.map(renderTile)}
        </View>
      ))}
    </View>
  );
};

/**
 * The layout counts the gap as part of each tile, so it is taken off here: two tiles of 100 become
 * 98 + 2 + 98 = 198, which is the gallery's width of 200 less one gap.
 */
const GAP = 2;

const styles = StyleSheet.create({
  gallery: { borderRadius: 14, gap: GAP, overflow: 'hidden' },
  group: { gap: GAP },
  tile: { overflow: 'hidden' },
  more: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
