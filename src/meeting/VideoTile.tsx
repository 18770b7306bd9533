import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { MediaShelf } from '../platform/videoRooms/MediaShelf';
import type { Track } from '../platform/videoRooms/records';
import { TrackView } from '../platform/videoRooms/TrackView';

type Props = {
  /** Whose picture it is, for a screen reader */
  label: string;
  media?: MediaShelf;
  track?: Pick<Track, 'trackId' | 'isMuted'>;
  isMirrored?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Shown until there is a picture, and while the camera is off */
  children: ReactNode;
};

/** Somebody in a video room: his camera or shared screen, else what stands for him. */
export const VideoTile = ({ label, media, track, isMirrored, style, children }: Props) => (
  <View role="img" aria-label={label} style={[styles.tile, style]}>
    {children}
    {media && track && !track.isMuted ? (
      <TrackView media={media} trackId={track.trackId} isMirrored={isMirrored} />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
