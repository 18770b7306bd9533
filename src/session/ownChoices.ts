import AsyncStorage from '@react-native-async-storage/async-storage';
import { currentSession } from './currentSession';

const placeOf = (name: string) => `${name}/${currentSession()?.userID}`;

/**
 * What the phone remembers of the signed-in doctor's searches and filters, also after he has left.
 * Losing it never keeps anybody from working.
 */
export const ownChoices = {
  read: (name: string) => AsyncStorage.getItem(placeOf(name)).catch(() => null),
  write: (name: string, value: string) =>
    AsyncStorage.setItem(placeOf(name), value).catch(() => {}),
  forget: (name: string) => AsyncStorage.removeItem(placeOf(name)).catch(() => {}),
};
