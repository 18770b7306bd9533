import type { Nodes, PeerTrackNode } from './peerTrackNodes';

const isScreen = ({ track }: PeerTrackNode) => track?.source === 'screen';

/** What fills the stage: shared screens, then whom the doctor follows; else he sees himself. */
export const stagePages = (nodes: Nodes, followedId?: string): PeerTrackNode[] => {
  const followed = nodes.filter((node) => node.id === followedId && node.track && !isScreen(node));
  const pages = [...nodes.filter(isScreen), ...followed];
  return pages.length > 0 ? pages : nodes.filter(({ peer }) => peer.isLocal).slice(0, 1);
};

/** Everybody below the stage, oneself first. */
export const stripNodes = (nodes: Nodes) =>
  nodes
    .filter((node) => !isScreen(node))
    .sort((a, b) => Number(b.peer.isLocal) - Number(a.peer.isLocal));
