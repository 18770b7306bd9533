import { type ComponentRef, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { type MediaStream as PhoneStream, RTCView } from 'react-native-webrtc';
import type { TrackViewProps } from './trackViewProps';
import { useShownTrack } from './useShownTrack';
import { useStandstill } from './useStandstill';

const options = { format: 'png', handleGLSurfaceViewOnAndroid: true } as const;

/** The picture of one track. Several may show the same. Nothing while there is none. */
export const TrackView = (props: TrackViewProps) => {
  const { media, trackId } = props;
  const stream = useShownTrack(props);
  const view = useRef<ComponentRef<typeof RTCView>>(null);
  // A phone counts no pictures, but knows whether they come.
  const read = () => (stream?.getVideoTracks()[0]?.muted ? 'none' : Date.now());
  useStandstill(!!stream, read, props.onStandstill);
  useEffect(
    () =>
      media.offerCapture(trackId, async () => {
        const { captureRef } = await import('react-native-view-shot');
        return view.current ? captureRef(view, options) : undefined;
      }),
    [media, trackId],
  );
  return stream ? (
    <RTCView
      ref={view}
      streamURL={(stream as unknown as PhoneStream).toURL()}
      mirror={props.isMirrored}
      objectFit={props.isFilled ? 'cover' : 'contain'}
      // Android draws videos in layers outside the normal view order, and the meeting's card has to
      // lie above another room's video.
      zOrder={props.size === 'small' ? 1 : 0}
      style={StyleSheet.absoluteFill}
    />
  ) : null;
};
