import { createStore } from 'zustand/vanilla';

/** Whether what is open may be held sideways */
export const turning = createStore<boolean>(() => false);
