import { onlineManager } from '@tanstack/react-query';
import { backEnd } from '../../api/backEnd';
import { chatConnection } from '../../platform/chat/chatConnection';
import { chatHost } from '../../platform/chat/chatHost';
import { openedStore } from '../../platform/chatStore/openedStore';
import { pushClient } from '../../platform/push/pushClient';
import { store } from '../../store/store';
import { whenIdle } from '../../utils/whenIdle';
import { attempt } from '../attempt';
import { currentSession, isDevelopment } from '../currentSession';
import type { Service } from '../Service';

/** Old chats are there at once, connected or not. */
export const storedChats: Service = {
  name: 'stored chats',
  isLocal: true,
  setUp() {
    chatHost.loadStore = openedStore.load;
    const follow = () =>
      attempt('Stored chats', () => {
        const { chatClient } = chatConnection.getState();
        return openedStore.follow(chatClient, String(currentSession()?.userID));
      });
    chatConnection.subscribe(follow);
    // In a browser the line may have broken before the store's code was loaded.
    onlineManager.subscribe((isOnline) => isOnline && follow());
  },
  start: (session) => whenIdle(() => void chatConnection.openStored(session)),
  forgetsFirst: true,
  forget: (session) => session && openedStore.forget(String(session.userID)),
};

export const chat: Service = {
  name: 'chat',
  setUp() {
    chatHost.address = () => store.getState().APIReducer.echoURL;
    chatHost.isDevelopment = isDevelopment;
    chatHost.fetchToken = async () => (await backEnd().getChatToken()).token;
    pushClient.onTokenRefresh((token) =>
      attempt('Chat pushes', () => chatConnection.renewPushes(token)),
    );
  },
  async start(session) {
    if (!(await chatConnection.switchUser(session))) throw new Error('There is no connection');
  },
  async stop() {
    await openedStore.finish();
    await chatConnection.logout();
  },
};
