import { parsedUrl } from './parsedUrl';
import { settings } from './settings';

const { production, development } = settings;

const roots = () => [
  ...[production, development].flatMap((set) => [set.baseURL, set.webURL, set.conversationURL]),
  // Not that of the terms: they may lie on a site where anybody has pages.
  ...[settings.siteURL, settings.referenceURL],
  ...[settings.meetingURL, settings.devMeetingURL, settings.joinURL],
];

/** Of a host the scheme may be missing. */
const hostOf = (root: string) => parsedUrl(root.replace(/^(?!https?:)/, 'https://'))?.hostname;

/**
 * Whether a page comes from the platform's own servers: those in the settings, and its web site
 * with all subdomains. File stores don't count, since anybody may have uploaded a page there.
 */
export const isOwnAddress = (address: string) => {
  const page = parsedUrl(address);
  if (!page || !/^https?:$/.test(page.protocol)) return false;
  if (roots().some((root) => parsedUrl(root)?.origin === page.origin)) return true;
  const stores = [...settings.fileRoots, settings.objectStore.root];
  if (stores.some((root) => hostOf(root) === page.hostname)) return false;
  const site = parsedUrl(settings.siteURL)?.hostname.replace(/^www\./, '');
  return page.protocol === 'https:' && `.${page.hostname}`.endsWith(`.${site}`);
};
