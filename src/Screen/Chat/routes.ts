import type { AreaRoutes, OpenParams, RouteEntry } from '../../navigation/route';
import { type DeveloperParams, developerRoutes } from './developer/routes';
import type { TwilioChatRoomParams } from './olderChat/records';

export type ChatParams = {
  SendBirdChat: undefined;
  ChatScreen: undefined;
  ChannelScreen: { channelId?: string; channel?: { id?: string }; messageId?: string };
  NewDirectMessagingScreen: OpenParams;
  NewGroupChannelAddMemberScreen: OpenParams;
  NewGroupChannelAssignNameScreen: OpenParams;
  OneOnOneChannelDetailScreen: OpenParams;
  GroupChannelDetailsScreen: OpenParams;
  ChannelImagesScreen: OpenParams;
  ChannelFilesScreen: OpenParams;
  ChannelPinnedMessagesScreen: OpenParams;
  SharedGroupsScreen: OpenParams;
  ThreadScreen: OpenParams;
  TwilioChatRoom: TwilioChatRoomParams;
} & DeveloperParams;

export const chatRoutes: AreaRoutes<ChatParams> = {
  SendBirdChat: {
    load: () => import('./hospitalChat/SendBirdChat'),
    options: { gestureEnabled: false },
  },
  ChatScreen: { load: () => import('./ChannelListScreen') },
  ChannelScreen: { load: () => import('./ChannelScreen') },
  NewDirectMessagingScreen: {},
  NewGroupChannelAddMemberScreen: {},
  NewGroupChannelAssignNameScreen: {},
  OneOnOneChannelDetailScreen: {},
  GroupChannelDetailsScreen: {},
  ChannelImagesScreen: {},
  ChannelFilesScreen: {},
  ChannelPinnedMessagesScreen: {},
  SharedGroupsScreen: {},
  ThreadScreen: {},
  TwilioChatRoom: { load: () => import('./olderChat/TwilioChatRoom') },
  ...developerRoutes,
};

/** The tab's own screen, for most doctors and for those who only attend conferences. */
export const chatTab: RouteEntry = { load: () => import('./ChannelListScreen') };
export const conferenceChatTab: RouteEntry = {
  load: () => import('./olderChat/WorkspaceChatList'),
};
