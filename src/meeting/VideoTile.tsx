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
  style?: StyleProp<ViewStyle>;
  /** Shown until there is a picture, and while the camera is off */
  children: ReactNode;
};

/** Filled, a tile that is wider than any phone would show faces without head or chin. */
const LONGEST_PHONE = 960;

/** Somebody in a video room: his camera or shared screen, else what stands for him. */
export const VideoTile = ({ label, media, track, isAway, style, children, ...picture }: Props) => {
  const [isStill, setStill] = useState(false);
  const [isVast, setVast] = useState(false);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setVast(layout.width > Math.max(layout.height, LONGEST_PHONE));
  const isScreen = track?.source === 'screen';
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
        <View style={styles.veil}>
          <TranslatedText
            role="status"
            tx={isAway ? 'VideoVisit.reconnecting' : undefined}
            text="Degraded"
            style={picture.size === 'small' ? styles.awaySmall : styles.away}
          />
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: Colors.shade_70,
    justifyContent: 'center',
  },
  away: { ...whiteTexts.strong, textAlign: 'center' },
  /** Above the name */
  awaySmall: { ...whiteTexts.caption, marginBottom: 'auto', padding: 4, textAlign: 'center' },
});
