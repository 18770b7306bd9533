import { useCallback, useEffect, useRef } from 'react';
import type { TrackViewProps } from './trackViewProps';
import { useShownTrack } from './useShownTrack';
import { useStandstill } from './useStandstill';

const pictureOf = (video: HTMLVideoElement) => {
  const paper = document.createElement('canvas');
  paper.width = video.videoWidth;
  paper.height = video.videoHeight;
  paper.getContext('2d')?.drawImage(video, 0, 0);
  return paper.toDataURL('image/png');
};

/** The picture of one track. Several may show the same. Nothing while there is none. */
export const TrackView = (props: TrackViewProps) => {
  const { media, trackId } = props;
  const stream = useShownTrack(props);
  const shown = useRef<HTMLVideoElement>(null);
  // A browser may draw nothing in a hidden tab, and some count no pictures that come live.
  const read = () =>
    (!document.hidden && shown.current?.getVideoPlaybackQuality().totalVideoFrames) || Date.now();
  useStandstill(!!stream, read, props.onStandstill);
  useEffect(
    () => media.offerCapture(trackId, async () => shown.current && pictureOf(shown.current)),
    [media, trackId],
  );
  const show = useCallback(
    (video: HTMLVideoElement | null) => {
      shown.current = video;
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
