import { useEffect } from 'react';
import { useStore } from 'zustand';
import type { MediaShelf } from '../../../../platform/videoRooms/MediaShelf';
import type { Track } from '../../../../platform/videoRooms/records';

/** How a track travels, one entry for each size of a picture. Measured only while somebody looks. */
export const useTrackFigures = ({ meter }: MediaShelf, track?: Track) => {
  useEffect(() => meter.watch(), [meter]);
  // A muted one keeps its last figures.
  const trackId = track && !track.isMuted ? track.trackId : '';
  return useStore(meter.figures, (figures) => figures[trackId]) ?? [];
};
