import type { InfiniteData } from '@tanstack/react-query';
import type { Page } from '../../api/pages';
import type { Id } from '../../api/records/values';

type Known<Item> = InfiniteData<Page<Item>> | Item[] | Item | null;

/**
 * Changes one item wherever it is cached: in a list's pages, among replies or by itself. Null for one
 * that was deleted.
 */
export const changeItem =
  <Item extends { id: Id }>(id: Id, change: (item: Item) => Item | null) =>
  (known: Known<Item> | undefined): Known<Item> | undefined => {
    const changeOne = (item: Item) => (item.id === id ? change(item) : item);
    const changeRows = (rows: Item[]) => rows.flatMap((row) => changeOne(row) ?? []);
    if (!known) return known;
    if (Array.isArray(known)) return changeRows(known);
    if (!('pages' in known)) return changeOne(known);
    const pages = known.pages.map((page) => ({ ...page, rows: changeRows(page.rows) }));
    return { ...known, pages };
  };
