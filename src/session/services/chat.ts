import { backEnd } from '../../api/backEnd';
import { chatConnection } from '../../platform/chat/chatConnection';
import { chatHost } from '../../platform/chat/chatHost';
import { store } from '../../store/store';
import { whenIdle } from '../../utils/whenIdle';
import { isDevelopment } from '../currentSession';
import type { Service } from '../Service';

/** Old chats are there at once, connected or not. */
export const storedChats: Service = {
  name: 'stored chats',
  isLocal: true,
  start: (session) => whenIdle(() => chatConnection.openStored(session)),
};

export const chat: Service = {
  name: 'chat',
  setUp() {
    chatHost.address = () => store.getState().APIReducer.echoURL;
    chatHost.isDevelopment = isDevelopment;
    chatHost.fetchToken = async () => (await backEnd().getChatToken()).token;
  },
  start: (session) => chatConnection.switchUser(session),
  stop: () => chatConnection.logout(),
};
