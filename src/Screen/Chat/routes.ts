import type { AreaRoutes, RouteEntry } from '../../navigation/route';
import type { ChatMessage } from '../../platform/chat/records';
import { type DeveloperParams, developerRoutes } from './developer/routes';
import type { TwilioChatRoomParams } from './olderChat/records';

/** The screens about one conversation. */
export type ChannelIdParams = { channelId: string };

export type ChatParams = {
  SendBirdChat: undefined;
  ChatScreen: undefined;
  ChannelScreen: { channelId?: string; channel?: { id?: string }; messageId?: string };
  NewDirectMessagingScreen: undefined;
  NewGroupChannelAddMemberScreen: undefined;
  NewGroupChannelAssignNameScreen: undefined;
  OneOnOneChannelDetailScreen: ChannelIdParams;
  /** `addMembers` opens the choice of newcomers at once. */
  GroupChannelDetailsScreen: ChannelIdParams & { addMembers?: boolean };
  ChannelImagesScreen: ChannelIdParams;
  ChannelFilesScreen: ChannelIdParams;
  ChannelPinnedMessagesScreen: ChannelIdParams;
  SharedGroupsScreen: { userId: string };
  ThreadScreen: { channelId: string; thread: ChatMessage };
  TwilioChatRoom: TwilioChatRoomParams;
} & DeveloperParams;

export const chatRoutes: AreaRoutes<ChatParams> = {
  SendBirdChat: {
    load: () => import('./hospitalChat/SendBirdChat'),
    options: { gestureEnabled: false },
  },
  ChatScreen: { load: () => import('./ChannelListScreen') },
  ChannelScreen: { load: () => import('./ChannelScreen') },
  NewDirectMessagingScreen: { load: () => import('./people/NewDirectMessagingScreen') },
  NewGroupChannelAddMemberScreen: { load: () => import('./people/NewGroupChannelAddMemberScreen') },
  NewGroupChannelAssignNameScreen: {
    load: () => import('./people/NewGroupChannelAssignNameScreen'),
  },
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
  TwilioChatRoom: { load: () => import('./olderChat/TwilioChatRoom') },
  ...developerRoutes,
};

/** The tab's own screen, for most doctors and for those who only attend conferences. */
export const chatTab: RouteEntry = { load: () => import('./ChannelListScreen') };
export const conferenceChatTab: RouteEntry = {
  load: () => import('./olderChat/WorkspaceChatList'),
};
