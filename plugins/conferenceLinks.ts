import type { ConfigPlugin } from 'expo/config-plugins';

/** Only these: the same host may serve pages that the app itself opens in a browser. */
const ROOMS = '/streaming/';

/** Links to conference rooms open the app. `src/utils/settings.ts` has the same address. */
const withConferenceLinks: ConfigPlugin = (config) => {
  const root = process.env.EXPO_PUBLIC_JOIN_ROOT || process.env.EXPO_PUBLIC_SERVER || '';
  // A phone asks the host whether it knows the app, which the sandbox can't answer.
  if (!root.startsWith('https://')) return config;
  const { host, pathname } = new URL(root);
  const data = { scheme: 'https', host, pathPrefix: pathname.replace(/\/$/, '') + ROOMS };
  const filter = { action: 'VIEW', autoVerify: true, category: ['BROWSABLE', 'DEFAULT'], data };
  return {
    ...config,
    ios: {
      ...config.ios,
      associatedDomains: [...(config.ios?.associatedDomains ?? []), `applinks:${host}`],
    },
    android: {
      ...config.android,
      intentFilters: [...(config.android?.intentFilters ?? []), filter],
    },
  };
};

export default withConferenceLinks;
