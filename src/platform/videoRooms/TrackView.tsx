import { StyleSheet } from 'react-native';
import { type MediaStream as PhoneStream, RTCView } from 'react-native-webrtc';
import type { TrackViewProps } from './trackViewProps';
import { useShownTrack } from './useShownTrack';

/** The picture of one track. Several may show the same. Nothing while there is none. */
export const TrackView = (props: TrackViewProps) => {
  const stream = useShownTrack(props);
  return stream ? (
    <RTCView
      streamURL={(stream as unknown as PhoneStream).toURL()}
      mirror={props.isMirrored}
      objectFit={props.isFilled ? 'cover' : 'contain'}
      style={StyleSheet.absoluteFill}
    />
  ) : null;
};
