import { useCallback } from 'react';
import type { TrackViewProps } from './trackViewProps';
import { useShownTrack } from './useShownTrack';

/** The picture of one track. Several may show the same. Nothing while there is none. */
export const TrackView = (props: TrackViewProps) => {
  const stream = useShownTrack(props);
  const show = useCallback(
    (video: HTMLVideoElement | null) => {
      if (video) video.srcObject = stream ?? null;
    },
    [stream],
  );
  return stream ? (
    <video
      ref={show}
      autoPlay
      muted
      playsInline
      style={{
        height: '100%',
        inset: 0,
        objectFit: props.isFilled ? 'cover' : 'contain',
        position: 'absolute',
        transform: props.isMirrored ? 'scaleX(-1)' : undefined,
        width: '100%',
      }}
    />
  ) : null;
};
