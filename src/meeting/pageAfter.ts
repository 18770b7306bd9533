import type { Nodes } from './peerTrackNodes';

export type Page = {
  id: string;
  nodes: Nodes;
  /** How strongly this page asks for attention; absent for ordinary participants */
  weight?: number;
};

/**
 * A page that asks for more attention than before, for example because somebody was put in the
 * spotlight
 */
const isNews = ({ nodes, weight = 0 }: Page, former: readonly Page[]) =>
  weight > (former.find((page) => page.nodes[0]?.id === nodes[0]?.id)?.weight ?? 0);

/**
 * The page to show after people have come or gone: one that newly asks for attention, else the same
 * as before, else the one to which its first person has moved.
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
