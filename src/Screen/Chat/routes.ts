/*
 * Ties the names of the chat's screens to their parameters and to loaders, which import a screen's
 * code only when they are called. The table takes in the conversation and developer routes by
 * spreading them, and ChatParams joins their parameter types in the same way. The entries for the
 * tab stand apart from the table, as they are exported by themselves.
 */
import type { AreaRoutes, ScreenEntry } from '../../navigation/route';
import { channelEntry } from './channelEntry';
import { type ConversationParams, conversationRoutes } from './conversationRoutes';
import { type DeveloperParams, developerRoutes } from './developer/routes';
import { inChat } from './inChat';
import type { TwilioChatRoomParams } from './olderChat/records';

export type ChatParams = {
  SendBirdChat: undefined;
  ChatScreen: undefined;
  ChannelScreen: { channelId?: string; channel?: { id?: string }; messageId?: string };
  NewDirectMessagingScreen: undefined;
  NewGroupChannelAddMemberScreen: undefined;
  NewGroupChannelAssignNameScreen: undefined;
  TwilioChatRoom: TwilioChatRoomParams;
} & ConversationParams &
  DeveloperParams;

export const chatRoutes: AreaRoutes<ChatParams> = {
  SendBirdChat: {
    load: () => import('./hospitalChat/SendBirdChat'),
    options: { gestureEnabled: false },
  },
  ChatScreen: { load: () => import('./ChannelListScreen') },
  ChannelScreen: {
    ...channelEntry,
    // The channel can be named in two ways: channelId comes first, and channel.id counts only when
    // that is missing. With neither, the result is undefined. This has to stand after the spread,
    // or an about in channelEntry would replace it.
    about: ({ channelId, channel }) => channelId ?? channel?.id,
  },
  NewDirectMessagingScreen: {
    load: inChat(() => import('./contractOnly/NewDirectMessagingScreen')),
  },
  NewGroupChannelAddMemberScreen: {
    load: inChat(() => import('./people/NewGroupChannelAddMemberScreen')),
  },
  NewGroupChannelAssignNameScreen: {
    load: inChat(() => import('./people/NewGroupChannelAssignNameScreen')),
  },
  ...conversationRoutes,
  TwilioChatRoom: {
    load: () => import('./olderChat/OlderChatRoom'),
    about: ({ channelId }) => channelId,
  },
  ...developerRoutes,
};

/** The tab's own screen, for most doctors and for those who only attend conferences. */
export const chatTab: ScreenEntry = { load: () => import('./ChannelListScreen') };
export const conferenceChatTab: ScreenEntry = {
  load: () => import('./olderChat/WorkspaceChatList'),
};
