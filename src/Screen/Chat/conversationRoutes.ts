import type { AreaRoutes } from '../../navigation/route';
import type { ChatMessage } from '../../platform/chat/records';
import { inChat } from './inChat';

/** The screens about one conversation. */
export type ChannelIdParams = { channelId: string };

export type ConversationParams = {
  OneOnOneChannelDetailScreen: ChannelIdParams;
  /** `addMembers` opens the choice of newcomers at once; no button leads there yet. */
  GroupChannelDetailsScreen: ChannelIdParams & { addMembers?: boolean };
  ChannelImagesScreen: ChannelIdParams;
  ChannelFilesScreen: ChannelIdParams;
  ChannelPinnedMessagesScreen: ChannelIdParams;
  SharedGroupsScreen: { userId: string };
  ThreadScreen: { channelId: string; thread: ChatMessage };
};

/**
 * The screens that a conversation leads to. In a file of their own, so that the conversation can
 * load their code ahead: they also have to open without a network.
 */
export const conversationRoutes: AreaRoutes<ConversationParams> = {
  OneOnOneChannelDetailScreen: {
    load: inChat(() => import('./people/OneOnOneChannelDetailScreen')),
    about: ({ channelId }) => channelId,
  },
  GroupChannelDetailsScreen: {
    load: inChat(() => import('./people/GroupChannelDetailsScreen')),
    about: ({ channelId }) => channelId,
  },
  ChannelImagesScreen: {
    load: inChat(() => import('./people/ChannelImagesScreen')),
    about: ({ channelId }) => channelId,
  },
  ChannelFilesScreen: {
    load: inChat(() => import('./people/ChannelFilesScreen')),
    about: ({ channelId }) => channelId,
  },
  ChannelPinnedMessagesScreen: {
    load: inChat(() => import('./contractOnly/ChannelPinnedMessagesScreen')),
    about: ({ channelId }) => channelId,
  },
  SharedGroupsScreen: {
    load: inChat(() => import('./contractOnly/SharedGroupsScreen')),
    about: ({ userId }) => userId,
  },
  ThreadScreen: {
    load: inChat(() => import('./ThreadScreen')),
    about: ({ channelId, thread }) => [channelId, thread.id],
  },
};
