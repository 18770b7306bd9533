import { settings } from './settings';

const { production, development } = settings;

const roots = () => [
  ...[production, development].flatMap((set) => [set.baseURL, set.webURL, set.conversationURL]),
  ...[settings.siteURL, settings.referenceURL, settings.termsURL, settings.privacyURL],
  ...[settings.meetingURL, settings.devMeetingURL, settings.joinURL],
];

const parsed = (address: string) => {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
};

/**
 * Whether a page comes from the platform's own servers: those in the settings, and all subdomains
 * of its web site. File stores don't count, since anybody may have uploaded a page there.
 */
export const isOwnAddress = (address: string) => {
  const page = parsed(address);
  if (!page || !/^https?:$/.test(page.protocol)) return false;
  const site = parsed(settings.siteURL)?.hostname.replace(/^www\./, '');
  if (page.protocol === 'https:' && page.hostname.endsWith(`.${site}`)) return true;
  return roots().some((root) => parsed(root)?.origin === page.origin);
};
