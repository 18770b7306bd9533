import AsyncStorage from '@react-native-async-storage/async-storage';
import { sealed } from './sealed';

/**
 * Key-value storage for tokens and whatever else must not lie readable on the phone. It is small:
 * Android reads no value above 2 MB, and takes none at all above 6 MB together. What grows with the
 * chats belongs into `keyStorage`.
 */
export const secretStorage = sealed(AsyncStorage);
