/*
 * Writes the session as JSON to the phone's storage on start and removes it on forget.
 */
import { secretStorage } from '../../platform/secrets/secretStorage';
import { avatarUrl } from '../../utils/avatarUrl';
import { Constant } from '../../utils/Constant';
import type { Service } from '../Service';

/** The meeting room finds the session in the phone's storage. */
export const sessionCopy: Service = {
  name: 'session copy',
  isLocal: true,
  start(session) {
    // An avatar becomes the uri that avatarUrl gives; an empty one stays as it is.
    const avatar = session.avatar && avatarUrl(session.avatar).uri;
    return secretStorage.setItem(Constant.AUTH_STACK, JSON.stringify({ ...session, avatar }));
  },
  forget: () => secretStorage.removeItem(Constant.AUTH_STACK),
};
