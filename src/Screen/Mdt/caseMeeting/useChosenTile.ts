import type { Nodes } from '../../../meeting/peerTrackNodes';
import { useStage } from '../../../meeting/useStage';

/**
 * Whom the doctor looks at among doctors who discuss cases: himself, until he chooses somebody else
 * or somebody shares his screen, and again once that one has gone.
 */
export const useChosenTile = (nodes: Nodes) => {
  const { follow, sight, seen } = useStage(nodes);
  return {
    sight,
    seen,
    followedId: seen?.id,
    follow(id: string) {
      const place = sight.pages.findIndex((page) => page.id === id);
      if (place < 0) follow(id);
      else sight.turnTo(place);
    },
  };
};
