import { largeStorage } from './largeStorage';
import { sealed } from './sealed';

/** For the keys of the chats, of which there may be many */
export const keyStorage = sealed(largeStorage);
