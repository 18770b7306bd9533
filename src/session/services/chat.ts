import { backEnd } from '../../api/backEnd';
import { chatConnection } from '../../platform/chat/chatConnection';
import { chatHost } from '../../platform/chat/chatHost';
import { store } from '../../store/store';
import { isDevelopment } from '../currentSession';
import type { Service } from '../Service';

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
