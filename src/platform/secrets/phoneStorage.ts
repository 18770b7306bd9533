import { secretStorage } from './secretStorage';

/** For secrets that a phone needs beyond the session, and a browser doesn't */
export const phoneStorage: Pick<typeof secretStorage, 'getItem' | 'setItem' | 'removeItem'> =
  secretStorage;
