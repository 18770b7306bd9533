import { settings } from './settings';

/** On this phone, or not sent yet */
const LOCAL = /^(file|content|blob|ph|assets-library):/i;

/**
 * Whether a file that a colleague names is shown by itself. Of unencrypted ones only the sandbox's are:
 * phones and browsers refuse the others, which stay links.
 */
export const isLoadable = (address: string) =>
  LOCAL.test(address) ||
  /^https:\/\//i.test(address) ||
  address.startsWith(settings.production.baseURL);
