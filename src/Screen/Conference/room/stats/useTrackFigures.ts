import { useEffect } from 'react';
import { useStore } from 'zustand';
import type { MediaShelf } from '../../../../platform/videoRooms/MediaShelf';
import type { Track } from '../../../../platform/videoRooms/records';

/**
 * A track's connection statistics, one entry for each size of a picture. Measured only while a
 * component uses them.
 */
export const useTrackFigures = ({ meter }: MediaShelf, track?: Track) => {
  useEffect(() => meter.watch(), [meter]);
  // The last figures of a muted track are out of date.
  const trackId = track && !track.isMuted ? track.trackId : '';
  return useStore(meter.figures, (figures) => figures[trackId]) ?? [];
};
