import { useCallback } from 'react';
import { useStore } from 'zustand';
import type { TrackViewProps } from './trackViewProps';

/** The picture of one track, whole. Several may show the same. Nothing while there is none. */
export const TrackView = ({ media, trackId, isMirrored }: TrackViewProps) => {
  const stream = useStore(media.streams, (streams) => streams[trackId]);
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
        objectFit: 'contain',
        position: 'absolute',
        transform: isMirrored ? 'scaleX(-1)' : undefined,
        width: '100%',
      }}
    />
  ) : null;
};
