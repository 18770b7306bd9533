import { parsedUrl } from './parsedUrl';
import { settings } from './settings';

const { production, development, fileRoots } = settings;

const roots = [production, development]
  .flatMap(({ baseURL, echoURL, awsURL, conversationURL }) => [
    baseURL,
    echoURL,
    awsURL,
    conversationURL,
  ])
  .concat(fileRoots)
  // Of a host the scheme may be missing.
  .map((root) => `${root.replace(/^(?!https?:)/, 'https://').replace(/\/+$/, '')}/`);

/**
 * On this phone, or not sent yet. An address that holds the picture itself ("data:") is none: no server
 * has checked it, and two kilobytes may draw a million shapes.
 */
const LOCAL = /^(file|content|blob|ph|assets-library):/i;

/** By "..", an address leads out of a folder, to whoever else has one on the same host. */
const isBelow = (root: string, address: string) =>
  address.startsWith(root) && !!parsedUrl(address)?.href.startsWith(parsedUrl(root)?.href ?? root);

/**
 * Whether a file lies with the platform's own servers. Whatever else a colleague names is loaded
 * only when the doctor asks for it: its server learns who has looked, and when.
 */
export const isOwnFile = (address: string) =>
  LOCAL.test(address) || roots.some((root) => isBelow(root, address));
