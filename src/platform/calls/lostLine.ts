import { createStore } from 'zustand/vanilla';

/** Whether the two ends of the call that runs don't reach each other for the moment */
export const lostLine = createStore(() => false);
