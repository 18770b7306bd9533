import type { Nodes } from './peerTrackNodes';

export type Page = {
  id: string;
  nodes: Nodes;
  /** How much somebody wants it to be looked at; nothing for whoever is just there. */
  weight?: number;
};

/** Also somebody whom all should look at now, but not somebody who is only left over. */
const isNews = ({ nodes, weight = 0 }: Page, former: readonly Page[]) =>
  weight > (former.find((page) => page.nodes[0]?.id === nodes[0]?.id)?.weight ?? 0);

/**
 * Which page is in sight once others have come or gone: the one from before, unless there is
 * something new to look at. Whoever was first on a page that is gone is followed.
 */
export const pageAfter = (former: readonly Page[], index: number, pages: readonly Page[]) => {
  const news = pages.findIndex((page) => isNews(page, former));
  if (news >= 0) return news;
  const seen = former[index];
  const same = pages.findIndex(({ id }) => id === seen?.id);
  if (same >= 0) return same;
  const moved = pages.findIndex(({ nodes }) => nodes.some(({ id }) => id === seen?.nodes[0]?.id));
  return moved >= 0 ? moved : Math.max(0, Math.min(index, pages.length - 1));
};
