import type { Peer, Track } from './records';

type TrackPlaces = Pick<Peer, 'audioTrack' | 'videoTrack' | 'auxiliaryTracks'>;

export const tracksOf = ({ audioTrack, videoTrack, auxiliaryTracks }: TrackPlaces): Track[] =>
  [audioTrack, videoTrack, ...auxiliaryTracks].filter((track) => track !== undefined);

/** What can be heard of somebody now: his voice, and the sound of a screen that he shares */
export const soundsOf = (places: TrackPlaces) =>
  tracksOf(places).filter(({ type, isMuted }) => type === 'audio' && !isMuted);

/**
 * The tracks as a peer carries them: one camera, microphone and shared screen. With thousands of
 * screens, one member could stop the phones of all others.
 */
export const placesOf = (tracks: Track[]): TrackPlaces => {
  const find = (type: Track['type'], source: Track['source']) =>
    tracks.find((track) => track.type === type && track.source === source);
  const screen = [find('video', 'screen'), find('audio', 'screen')];
  return {
    audioTrack: find('audio', 'regular'),
    videoTrack: find('video', 'regular'),
    auxiliaryTracks: screen.filter((track) => track !== undefined),
  };
};
