import type { phoneStorage as elsewhere } from './phoneStorage';
import { sealed } from './sealed';

/** Goes with the browser tab. The page alone may go at once: a sign-out ends with a new one. */
export const phoneStorage: typeof elsewhere = sealed({
  getItem: async (key) => sessionStorage.getItem(key),
  setItem: async (key, value) => sessionStorage.setItem(key, value),
  removeItem: async (key) => sessionStorage.removeItem(key),
});
