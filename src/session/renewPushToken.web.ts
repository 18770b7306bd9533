import { pushClient } from '../platform/push/pushClient';

/**
 * Whoever sat at a ward's computer before knows what its browser has stored. By the token for pushes he
 * would hear the next doctor's patients at home, and take their calls.
 */
export const renewPushToken = async () => {
  await pushClient.deleteToken();
  // Before there is a session: the other tabs then find this one.
  await pushClient.getToken();
};
