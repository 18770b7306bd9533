import { useEffect } from 'react';
import { useStore } from 'zustand';
import type { TrackViewProps } from './trackViewProps';

/** The picture of a track, which is sent for as long as it is shown. */
export const useShownTrack = ({ media, trackId, size = 'full' }: TrackViewProps) => {
  useEffect(() => media.show(trackId, size), [media, trackId, size]);
  return useStore(media.streams, (streams) => streams[trackId]);
};
