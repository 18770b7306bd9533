import { largeStorage } from '../platform/secrets/largeStorage';
import { sealed } from '../platform/secrets/sealed';

const storage = sealed(largeStorage);
const placeOf = (doctor: number, name = '') => `left by ${doctor}/${name}`;

/**
 * What an expired session leaves for the same doctor's next one, encrypted: it is there also after
 * the app has ended at the sign-in screen. His own sign-out deletes it.
 */
export const leftBehind = {
  read: (doctor: number, name: string) => storage.getItem(placeOf(doctor, name)),
  /** All values whose names begin like this */
  readAll: async (doctor: number, beginning: string) =>
    (await storage.getAll?.(placeOf(doctor, beginning))) ?? [],
  write: (doctor: number, name: string, value: string) =>
    storage.setItem(placeOf(doctor, name), value),
  /** Whether it wouldn't be there any more after the app has ended */
  isInMemory: (doctor: number, name: string) => storage.isInMemory?.(placeOf(doctor, name)),
  remove: (doctor: number, name: string) => storage.removeItem(placeOf(doctor, name)),
  forget: async (doctor: number) => storage.removeAll?.(placeOf(doctor)),
};
