/*
 * Draws a tab of the strip: a small video with its label, and a white border when selected. It
 * holds no state; the parent passes the selection in and changes it in onPress. The Picture type
 * is shared with the large stage, so one object can feed both views.
 */
import { Image, Pressable, StyleSheet, Text } from 'react-native';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Images } from '../../../Image/Images';
import { stageColors } from '../../../meeting/stageColors';
import { VideoTile } from '../../../meeting/VideoTile';
import type { MediaShelf } from '../../../platform/videoRooms/MediaShelf';
import type { Track } from '../../../platform/videoRooms/records';
import { Colors } from '../../../utils/colors';

export type Picture = {
  label: string;
  /**
   * Absent while there is no video track to show.
   */
  track?: Pick<Track, 'trackId' | 'isMuted'>;
  isMirrored?: boolean;
  isAway?: boolean;
};

/**
 * Whatever isn't taken out by name, media included, is passed on to VideoTile.
 */
type Props = Picture & { media: MediaShelf; isSelected: boolean; onPress: () => void };

/** A small picture of the strip. A tap makes it the large one. */
export const TopicVisitTile = ({ isSelected, onPress, ...picture }: Props) => (
  <Pressable
    role="tab"
    aria-label={picture.label}
    aria-selected={isSelected}
    onPress={onPress}
    style={[styles.tile, isSelected && styles.selected]}
  >
    <VideoTile {...picture} style={styles.picture}>
      <Image source={Images.NO_CAMERA} style={styles.noCamera} />
    </VideoTile>
    <Text numberOfLines={2} style={styles.label}>
      {picture.label}
    </Text>
  </Pressable>
);

/**
 * An unselected tile has a border too, in the colour of the background. Selecting it changes only
 * the colour, so the video inside its 90 by 90 box doesn't shift.
 */
const styles = StyleSheet.create({
  tile: { borderColor: stageColors.background, borderWidth: 2, height: 90, width: 90 },
  selected: { borderColor: Colors.white },
  picture: { backgroundColor: stageColors.panel, flex: 1 },
  noCamera: { height: 32, width: 32 },
  label: {
    ...whiteTexts.caption,
    bottom: 2,
    left: 4,
    position: 'absolute',
    right: 4,
  },
});
