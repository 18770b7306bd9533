import type { AreaRoutes, OpenParams, RouteEntry } from '../../navigation/route';

export type ChatParams = {
  SendBirdChat: OpenParams;
  ChatScreen: undefined;
  ChannelScreen: { channelId?: string; channel?: { id?: string } };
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
  AdvancedUserSelectorScreen: OpenParams;
  UserSelectorScreen: OpenParams;
  TwilioChatRoom: { isFromNotice?: boolean; channelId?: string; channelName?: string };
  AppTest: OpenParams;
};

export const chatRoutes: AreaRoutes<ChatParams> = {
  SendBirdChat: { options: { gestureEnabled: false } },
  ChatScreen: { load: () => import('./ChannelListScreen') },
  ChannelScreen: {},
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
  AdvancedUserSelectorScreen: { options: { gestureEnabled: false } },
  UserSelectorScreen: { options: { gestureEnabled: false } },
  TwilioChatRoom: {},
  AppTest: {},
};

/** The tab's own screen, for most doctors and for those who only attend conferences. */
export const chatTab: RouteEntry = { load: () => import('./ChannelListScreen') };
export const conferenceChatTab: RouteEntry = {};
