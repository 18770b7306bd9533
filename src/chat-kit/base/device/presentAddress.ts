import { Paths } from 'expo-file-system';

/** Of a file in the cache. An iPhone moves the app's folders when it updates the app. */
export const presentAddress = (stored: string) =>
  stored.replace(/^file:.*\/Library\/Caches\/+/, () => `${Paths.cache.uri.replace(/\/$/, '')}/`);
