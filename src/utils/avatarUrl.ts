import { API } from './Constant';
import { settings } from './settings';

let root = settings.production.baseURL;

/** The session says from which server the pictures come. */
export const setPictureRoot = (baseURL: string) => {
  root = baseURL;
};

/** The source of a stored picture; a full address stays as it is. */
export const avatarUrl = (path: string) => ({
  uri: /https?:/.test(path) ? path : `${root}${API.imageUrl}${path}`,
});
