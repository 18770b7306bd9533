import { Linking } from 'react-native';

/** The link that the app was opened with, and those that come while it runs */
export const followOpenedLinks = (onLink: (link: string) => void) => {
  Linking.getInitialURL().then(
    (link) => link && onLink(link),
    () => {},
  );
  const listener = Linking.addEventListener('url', ({ url }) => onLink(url));
  return () => listener.remove();
};
