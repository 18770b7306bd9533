/*
 * Holds the two price orders for sorting, and gathers a product's picture addresses into one list.
 */
import type { EcomProduct } from '../../../api/records/market';
import type { TextKey } from '../../../i18n/textKey';

export type SortOption = { id: 1 | 2; title: TextKey; sortBy: 'price'; order: 'asc' | 'desc' };

export const sortOptions: SortOption[] = [
  { id: 1, title: 'Market.productFilter.ascending', sortBy: 'price', order: 'asc' },
  { id: 2, title: 'Market.productFilter.descending', sortBy: 'price', order: 'desc' },
];

type Pictured = Pick<EcomProduct, 'primary_image' | 'thumbnail_image'>;

const furtherPictures = (text: string | null): string[] => {
  try {
    // Null or '' is read as an empty list. '[{"url":"a"},{"url":5}]' gives ['a', '']: an entry
    // without a text keeps its place. Broken JSON, or JSON that isn't a list, throws and gives [].
    const entries = JSON.parse(text || '[]') as { url?: unknown }[];
    return entries.map(({ url }) => (typeof url === 'string' ? url : ''));
  } catch {
    return [];
  }
};

/** The main picture first */
export const picturesOf = ({ primary_image, thumbnail_image }: Pictured) => [
  primary_image ?? '',
  ...furtherPictures(thumbnail_image),
];
