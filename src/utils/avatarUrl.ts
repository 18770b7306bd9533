import { getBaseUrl } from '../session/currentSession';
import { API } from './Constant';

/** The source of a stored picture; a full address stays as it is. */
export const avatarUrl = (path: string) => ({
  uri: /https?:/.test(path) ? path : `${getBaseUrl()}${API.imageUrl}${path}`,
});
