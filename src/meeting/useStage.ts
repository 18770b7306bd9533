import { useState } from 'react';
import type { Nodes } from './peerTrackNodes';
import { stagePages } from './stagePages';
import { useSight } from './useSight';

/** Whom the doctor looks at in a meeting, also while it is a small card */
export const useStage = (nodes: Nodes) => {
  const [followedId, setFollowed] = useState<string>();
  const pages = stagePages(nodes, followedId);
  const sight = useSight(pages.map((node) => ({ id: node.id, nodes: [node], weight: 1 })));
  return {
    followedId,
    follow: (id: string) => setFollowed(id === followedId ? undefined : id),
    sight,
    seen: pages[sight.index],
  };
};
