import { rememberedLogin } from '../../platform/chat/chatLogin';
import { getChatClient } from '../../platform/chat/getChatClient';
import { fcmService } from '../../platform/push/fcmService';
import { pushClient } from '../../platform/push/pushClient';
import { isIOS } from '../../utils/platform';
import { receiveInBackground } from './receiveInBackground';

const showUnreadOnIcon = async () => {
  const login = await rememberedLogin();
  if (!login) return;
  const client = await getChatClient(login.apiKey);
  const { userId, userImage, userName, userToken } = login;
  await client.setUser({ id: userId, image: userImage, name: userName }, userToken);
  fcmService.setBadgeCount(client.user?.total_unread_count);
};

/** Keeps the icon's number right while the app is away; Android's icons have none. */
export const followChatPushes = () => {
  if (!isIOS()) return;
  pushClient.setBackgroundHandler((message) => {
    if (!message.data?.id) return receiveInBackground(message);
    return showUnreadOnIcon().catch((failure: Error) =>
      console.warn('Chat push:', failure.message),
    );
  });
};
