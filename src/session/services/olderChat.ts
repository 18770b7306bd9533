import { olderChatHost } from '../../platform/olderChat/olderChatHost';
import { TwilioService } from '../../platform/olderChat/TwilioService';
import { pushClient } from '../../platform/push/pushClient';
import {
  SetConversationCache,
  updateChatList,
  updateChatStatusConnect,
  updateTokenTwilio,
} from '../../store/actions';
import { store } from '../../store/store';
import { AppUserStore } from '../AppUserStore';
import type { Service } from '../Service';

const addUnread = () => {
  const { total_unread = 0 } = store.getState().chatReducer.listChat;
  store.dispatch(updateChatList({ total_unread: total_unread + 1 }));
};

export const olderChat: Service = {
  name: 'older chat',
  setUp() {
    olderChatHost.address = () => store.getState().APIReducer.echoURL;
    olderChatHost.fetchToken = AppUserStore.fetchChatAccessToken;
    olderChatHost.onToken = (tokenTwilio) => store.dispatch(updateTokenTwilio({ tokenTwilio }));
    olderChatHost.onStatus = (status) => store.dispatch(updateChatStatusConnect({ status }));
    olderChatHost.onMessage = addUnread;
  },
  follows: ({ FCMTokenReducer }) => [FCMTokenReducer.fcm_token],
  async start(session) {
    const isKnown = !!store.getState().FCMTokenReducer.fcm_token;
    TwilioService.fcmToken = isKnown ? await pushClient.getOwnToken() : undefined;
    if (TwilioService.chatClient) return TwilioService.setupPushToken();
    await TwilioService.getInstance().initializeChatClient(session);
    if (!TwilioService.chatClient) throw new Error('There is no client');
  },
  stop: () => TwilioService.clientShutdown(),
  forget() {
    store.dispatch(updateTokenTwilio({ tokenTwilio: '' }));
    store.dispatch(SetConversationCache([]));
    store.dispatch(
      updateChatList({ direct: undefined, group: undefined, total_unread: undefined }),
    );
  },
};
