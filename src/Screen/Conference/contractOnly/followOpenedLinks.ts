import { addEventListener, getLinkingURL } from 'expo-linking';

/** The link that the app was last opened with, and those that come from now on */
export const followOpenedLinks = (onLink: (link: string) => void) => {
  const last = getLinkingURL();
  if (last) onLink(last);
  const listener = addEventListener('url', ({ url }) => onLink(url));
  return () => listener.remove();
};
