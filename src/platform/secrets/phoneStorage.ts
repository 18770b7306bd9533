import { secretStorage } from './secretStorage';

/** For secrets that a phone needs beyond the session, and a browser only until its tab is closed */
export const phoneStorage: Pick<typeof secretStorage, 'getItem' | 'setItem' | 'removeItem'> =
  secretStorage;
