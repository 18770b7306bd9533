import type { Nodes, PeerTrackNode } from './peerTrackNodes';

const isScreen = ({ track }: PeerTrackNode) => track?.source === 'screen';

/**
 * The pages of the large view: shared screens, then the person whom the doctor has selected.
 * Without either he sees himself.
 */
export const stagePages = (nodes: Nodes, followedId?: string): PeerTrackNode[] => {
  const followed = nodes.filter((node) => node.id === followedId && !isScreen(node));
  const pages = [...nodes.filter(isScreen), ...followed];
  return pages.length > 0 ? pages : nodes.filter(({ peer }) => peer.isLocal).slice(0, 1);
};

export const withoutScreens = (nodes: Nodes) => nodes.filter((node) => !isScreen(node));
