import { createStore } from 'zustand/vanilla';

/** Whether a call has the phone's own screen, and with it the phone's notice */
export const shownByPhone = createStore(() => false);
