import type { Subscription } from '../../platform/chat/Listenable';
import type {
  ChannelFilters,
  ChannelQueryResult,
  ChatAppSettings,
} from '../../platform/chat/records';

export type ChannelSort = { last_updated?: 1 | -1 };
export type ChannelQuery = { filters: ChannelFilters; sort: ChannelSort };

/** What the kit reads and keeps on the phone, for the time without a network. */
export type OfflineStore = {
  /** The channels of a list as it was last shown; nothing if it never was. */
  getChannelsForFilterSort(
    query: ChannelQuery & { currentUserId: string },
  ): Promise<ChannelQueryResult[] | null>;
  upsertCidsForQuery(query: ChannelQuery & { cids: string[] }): Promise<unknown>;

  getAppSettings(user: { currentUserId: string }): Promise<ChatAppSettings | null>;
  upsertAppSettings(of: { appSettings: ChatAppSettings; currentUserId: string }): Promise<unknown>;

  /** Whether everything that was missed has been taken over. */
  getSyncStatus(): boolean;
  onSyncStatusChange(listener: (isSynced: boolean) => void): Subscription;
};
