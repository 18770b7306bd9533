import { useQueryClient } from '@tanstack/react-query';
import { reload } from '../../../api/reload';
import { unlessGone } from '../../../api/unlessGone';
import { READ_ONCE, useScreenQuery } from '../../../api/useScreenQuery';
import { loadProduct } from '../catalogue/queries';
import type { CartLine } from '../records';
import { currentLine } from './lines';

/** A product that the shop no longer knows is sold out. */
const readOffer = (slug: string) => loadProduct(slug).catch(unlessGone);

/** In milliseconds: how old the prices may be when an order is sent */
const FRESH = 60_000;

/** The lines with today's prices and stock */
export const useCurrentLines = (lines: CartLine[]) => {
  const cache = useQueryClient();
  const slugs = [...new Set(lines.map(({ product }) => product.slug))];
  const queryKey = ['market_offers', slugs];
  const options = {
    queryKey,
    queryFn: async () => {
      const offers = await Promise.all(slugs.map(readOffer));
      return new Map(slugs.map((slug, index) => [slug, offers[index] ?? null]));
    },
  };
  const query = useScreenQuery({ ...options, ...READ_ONCE, enabled: slugs.length > 0 });
  const update = (offers: typeof query.data) =>
    lines.map((line) => currentLine(line, offers?.get(line.product.slug)));

  return {
    query,
    current: update(query.data),
    /** Waits for the answer that is on its way, and asks again when the last one is old. */
    check: async () =>
      update(await cache.fetchQuery({ ...options, staleTime: query.isFetching ? 0 : FRESH })),
    forget: () => reload(queryKey),
  };
};
