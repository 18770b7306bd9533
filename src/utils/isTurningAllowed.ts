import { createStore } from 'zustand/vanilla';

/** Whether the open screen may turn to landscape */
export const isTurningAllowed = createStore<boolean>(() => false);
