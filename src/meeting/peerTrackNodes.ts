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

/**
 * The tiles of a visit or a case meeting, the doctor's own first: nobody may listen unseen by having
 * no camera.
 */
export const everybodysNodes = (peers: readonly Peer[]): Nodes =>
  [...peers].sort((a, b) => Number(b.isLocal) - Number(a.isLocal)).flatMap(nodesOf);

/** The same in a plain meeting, where others without a camera stand in the list of its people only. */
export const meetingNodes = (peers: readonly Peer[]): Nodes =>
  everybodysNodes(peers).filter(({ peer, track }) => peer.isLocal || track);
