import type { Nodes } from '../../../meeting/peerTrackNodes';
import { useStage } from '../../../meeting/useStage';

/**
 * Whom the doctor looks at among doctors who discuss cases: himself, until he chooses somebody else
 * and again once that one has gone.
 */
export const useChosenTile = (nodes: Nodes) => {
  const { followedId, follow, ...stage } = useStage(nodes);
  const isThere = nodes.some(({ id }) => id === followedId);
  return {
    ...stage,
    followedId: isThere ? followedId : nodes.find(({ peer }) => peer.isLocal)?.id,
    follow: (id: string) => {
      if (id !== followedId) follow(id);
    },
  };
};
