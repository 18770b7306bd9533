import { rememberedLogin } from '../../platform/chat/chatLogin';
import { getChatClient } from '../../platform/chat/getChatClient';
import { fcmService } from '../../platform/push/fcmService';
import { isIOS } from '../../utils/platform';
import { attempt } from '../attempt';

/** Keeps the icon's number right while the app is away; Android's icons have none. */
export const showUnreadOnIcon = () =>
  attempt('Chat push', async () => {
    const login = isIOS() && (await rememberedLogin());
    if (!login) return;
    const client = await getChatClient(login.apiKey);
    const { userId, userImage, userName, userToken } = login;
    await client.setUser({ id: userId, image: userImage, name: userName }, userToken);
    fcmService.setBadgeCount(client.user?.total_unread_count);
  });
