import type { ChannelFilters } from '../chat/records';

export type ChannelQuery = { filters?: ChannelFilters; sort?: { last_updated?: 1 | -1 } };

const textOf = (value?: object) => (value ? JSON.stringify(value) : '');

/** What the list that answers a query is stored under */
export const convertFilterSortToQuery = ({ filters, sort }: ChannelQuery) =>
  JSON.stringify(`${textOf(filters)}-${textOf(sort)}`);
