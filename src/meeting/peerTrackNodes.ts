import type { Peer, Track } from '../platform/videoRooms/records';

/** One tile: somebody's camera or shared screen. */
export type PeerTrackNode = {
  id: string;
  peer: Peer;
  /** Always a video */
  track?: Track;
};

const isVideo = ({ type }: Track) => type === 'video';

export type Nodes = readonly PeerTrackNode[];

/** Somebody's camera, also when he has none, and his shared screen */
export const nodesOf = (peer: Peer): Nodes =>
  [peer.videoTrack, ...peer.auxiliaryTracks.filter(isVideo)].map((track) => ({
    id: peer.peerID + (track?.source ?? 'regular'),
    peer,
    track,
  }));

/** The pictures of the others, also the place of somebody who sends none */
export const othersNodes = (peers: readonly Peer[]): Nodes =>
  peers.filter(({ isLocal }) => !isLocal).flatMap(nodesOf);

/** The tiles of a meeting, the doctor's own first. Others without a camera have none. */
export const meetingNodes = (peers: readonly Peer[]): Nodes =>
  [...peers]
    .sort((a, b) => Number(b.isLocal) - Number(a.isLocal))
    .flatMap(nodesOf)
    .filter(({ peer, track }) => peer.isLocal || track);
