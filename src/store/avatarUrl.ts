import { API } from '../utils/Constant';
import { getBaseUrl } from './session';

/** The source of a stored picture; a full address stays as it is. */
export const avatarUrl = (path: string) => ({
  uri: /https?:/.test(path) ? path : `${getBaseUrl()}${API.imageUrl}${path}`,
});
