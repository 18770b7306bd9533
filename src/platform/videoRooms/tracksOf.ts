import type { Peer, Track } from './records';

type TrackPlaces = Pick<Peer, 'audioTrack' | 'videoTrack' | 'auxiliaryTracks'>;

export const tracksOf = ({ audioTrack, videoTrack, auxiliaryTracks }: TrackPlaces): Track[] =>
  [audioTrack, videoTrack, ...auxiliaryTracks].filter((track) => track !== undefined);

/** The tracks as a peer carries them. */
export const placesOf = (tracks: Track[]): TrackPlaces => {
  const regular = (type: Track['type']) =>
    tracks.find((track) => track.type === type && track.source === 'regular');
  return {
    audioTrack: regular('audio'),
    videoTrack: regular('video'),
    auxiliaryTracks: tracks.filter(({ source }) => source !== 'regular'),
  };
};
