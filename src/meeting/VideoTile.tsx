import { type ReactNode, useState } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { TranslatedText } from '../Components/texts/TranslatedText';
import { whiteTexts } from '../Components/texts/whiteTexts';
import type { MediaShelf } from '../platform/videoRooms/MediaShelf';
import type { PictureSize } from '../platform/videoRooms/protocol';
import type { Track } from '../platform/videoRooms/records';
import { TrackView } from '../platform/videoRooms/TrackView';
import { Colors } from '../utils/colors';

type Props = {
  /** Whose picture it is, for a screen reader */
  label: string;
  media?: MediaShelf;
  track?: Pick<Track, 'trackId' | 'isMuted'> & Partial<Pick<Track, 'source'>>;
  isMirrored?: boolean;
  /** Cuts what doesn't fit, unless the tile is as wide as a computer's window. */
  isFilled?: boolean;
  size?: PictureSize;
  /** His connection is interrupted, and his picture stands still. */
  isAway?: boolean;
  /** Conferences cover a picture that stands still; elsewhere it stays visible. */
  isInConference?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Shown until there is a picture, and while the camera is off */
  children: ReactNode;
};

/** Filled, a tile that is wider than any phone would show faces without head or chin. */
const LONGEST_PHONE = 960;

/** Somebody in a video room: his camera or shared screen, else what stands for him. */
export const VideoTile = ({
  label,
  media,
  track,
  isAway,
  isInConference,
  style,
  children,
  ...picture
}: Props) => {
  const [isStill, setStill] = useState(false);
  const [isVast, setVast] = useState(false);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setVast(layout.width > Math.max(layout.height, LONGEST_PHONE));
  const isScreen = track?.source === 'screen';
  const sign = isAway ? 'VideoVisit.reconnecting' : 'VideoVisit.still';
  return (
    <View role="img" aria-label={label} onLayout={measure} style={[styles.tile, style]}>
      {children}
      {media && track && !track.isMuted ? (
        <TrackView
          media={media}
          trackId={track.trackId}
          // A page that somebody shows may well stand still.
          onStandstill={isScreen ? undefined : setStill}
          {...picture}
          isFilled={picture.isFilled && !isVast}
        />
      ) : null}
      {isAway || isStill ? (
        <View style={isInConference ? styles.cover : styles.sign}>
          <TranslatedText
            role="status"
            tx={isInConference ? undefined : sign}
            text="Degraded"
            style={styles.words}
          />
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: Colors.black,
    justifyContent: 'center',
  },
  /** At the top, clear of the face and the name */
  sign: {
    backgroundColor: Colors.shade_70,
    borderRadius: 6,
    maxWidth: '92%',
    paddingHorizontal: 6,
    paddingVertical: 2,
    position: 'absolute',
    top: 4,
  },
  words: { ...whiteTexts.quiet, textAlign: 'center' },
});
