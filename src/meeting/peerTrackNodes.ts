import type { Peer, RoomEvent, Track } from '../platform/videoRooms/records';

/** One tile: somebody's camera or shared screen. */
export type PeerTrackNode = {
  id: string;
  peer: Peer;
  /** Always a video */
  track?: Track;
};

export type Nodes = readonly PeerTrackNode[];

export const getPeerTrackNodeId = ({ peerID }: Peer, track?: Track) =>
  peerID + (track?.source ?? 'regular');

export const createPeerTrackNode = (peer: Peer, track?: Track): PeerTrackNode => ({
  id: getPeerTrackNodeId(peer, track),
  peer,
  track: track?.type === 'video' ? track : undefined,
});

/** The doctor's own tile comes first. */
const withNewNode = (nodes: Nodes, peer: Peer, track?: Track): Nodes => {
  const node = createPeerTrackNode(peer, track);
  return peer.isLocal ? [node, ...nodes] : [...nodes, node];
};

export const updateNode = (nodes: Nodes, peer: Peer, track?: Track, createNew = false): Nodes => {
  const updated = createPeerTrackNode(peer, track);
  if (nodes.some(({ id }) => id === updated.id))
    return nodes.map((node) => (node.id === updated.id ? updated : node));
  return createNew ? withNewNode(nodes, peer, track) : nodes;
};

/** All tiles of the peer, with their tracks as they are. */
export const updateNodeWithPeer = (
  nodes: Nodes,
  peer: Peer,
  track?: Track,
  createNew = false,
): Nodes => {
  if (nodes.some((node) => node.peer.peerID === peer.peerID))
    return nodes.map((node) => (node.peer.peerID === peer.peerID ? { ...node, peer } : node));
  return createNew ? withNewNode(nodes, peer, track) : nodes;
};

export const removeNode = (nodes: Nodes, peer: Peer, track?: Track): Nodes =>
  nodes.filter(({ id }) => id !== getPeerTrackNodeId(peer, track));

export const removeNodeWithPeerId = (nodes: Nodes, peerID: string): Nodes =>
  nodes.filter(({ peer }) => peer.peerID !== peerID);

/** The tiles after a change in the room. Somebody without a camera has none. */
export const nodesAfter = (nodes: Nodes, change: RoomEvent): Nodes => {
  // Whoever is out sees nobody.
  if ('reason' in change) return [];
  if (change.event === 'join') {
    const { localPeer } = change;
    return updateNode(nodes, localPeer, localPeer.videoTrack, true);
  }
  if (change.event === 'peerUpdate') {
    const { peer, type } = change;
    if (type === 'left') return removeNodeWithPeerId(nodes, peer.peerID);
    if (type === 'lineChanged') return updateNodeWithPeer(nodes, peer);
    return peer.isLocal ? updateNodeWithPeer(nodes, peer, peer.videoTrack, true) : nodes;
  }
  if (change.event !== 'trackUpdate') return nodes;
  const { peer, track, type } = change;
  if (type === 'removed') return track.source === 'screen' ? removeNode(nodes, peer, track) : nodes;
  if (track.type !== 'video')
    return type === 'added' ? nodes : updateNodeWithPeer(nodes, peer, track);
  return updateNode(nodes, peer, track, type === 'added');
};
