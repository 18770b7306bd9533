import { StyleSheet } from 'react-native';
import { type MediaStream as PhoneStream, RTCView } from 'react-native-webrtc';
import { useStore } from 'zustand';
import type { TrackViewProps } from './trackViewProps';

/** The picture of one track, whole. Several may show the same. Nothing while there is none. */
export const TrackView = ({ media, trackId, isMirrored }: TrackViewProps) => {
  const stream = useStore(media.streams, (streams) => streams[trackId]);
  return stream ? (
    <RTCView
      streamURL={(stream as unknown as PhoneStream).toURL()}
      mirror={isMirrored}
      objectFit="contain"
      style={StyleSheet.absoluteFill}
    />
  ) : null;
};
