import type { AreaRoutes } from '../../navigation/route';
import type { ChatMessage } from '../../platform/chat/records';

/** The screens about one conversation. */
export type ChannelIdParams = { channelId: string };

export type ConversationParams = {
  OneOnOneChannelDetailScreen: ChannelIdParams;
  /** `addMembers` opens the choice of newcomers at once. */
  GroupChannelDetailsScreen: ChannelIdParams & { addMembers?: boolean };
  ChannelImagesScreen: ChannelIdParams;
  ChannelFilesScreen: ChannelIdParams;
  ChannelPinnedMessagesScreen: ChannelIdParams;
  SharedGroupsScreen: { userId: string };
  ThreadScreen: { channelId: string; thread: ChatMessage };
};

/** What a conversation leads to. It also opens without a network, so its code comes ahead. */
export const conversationRoutes: AreaRoutes<ConversationParams> = {
  OneOnOneChannelDetailScreen: {
    load: () => import('./people/OneOnOneChannelDetailScreen'),
    recordId: 'channelId',
  },
  GroupChannelDetailsScreen: {
    load: () => import('./people/GroupChannelDetailsScreen'),
    recordId: 'channelId',
  },
  ChannelImagesScreen: {
    load: () => import('./people/ChannelImagesScreen'),
    recordId: 'channelId',
  },
  ChannelFilesScreen: { load: () => import('./people/ChannelFilesScreen'), recordId: 'channelId' },
  ChannelPinnedMessagesScreen: {
    load: () => import('./people/ChannelPinnedMessagesScreen'),
    recordId: 'channelId',
  },
  SharedGroupsScreen: { load: () => import('./people/SharedGroupsScreen'), recordId: 'userId' },
  ThreadScreen: { load: () => import('./ThreadScreen') },
};
