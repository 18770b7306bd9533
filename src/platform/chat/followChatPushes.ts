/*
 * On iOS, gives the push client a background handler that sorts messages by their data.id. One
 * with an id signs the chat client in with the remembered login and puts its unread total on the
 * icon; the others go to receiveInBackground.
 */
import { isIOS } from '../../utils/platform';
import { fcmService } from '../push/fcmService';
import { pushClient } from '../push/pushClient';
import { receiveInBackground } from '../push/receiveInBackground';
import { rememberedLogin } from './chatLogin';
import { getChatClient } from './getChatClient';

const showUnreadOnIcon = async () => {
  const login = await rememberedLogin();
  // After a sign-out nothing is remembered, so no client is asked for.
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
    if (message.data?.id)
      showUnreadOnIcon().catch((failure: Error) => console.warn('Chat push:', failure.message));
    else receiveInBackground(message);
  });
};
