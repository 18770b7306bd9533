import type { alertQueue } from './alertQueue';

/** Phones draw their alerts themselves, and the app can't close them; `takeAlerts.web.ts` can. */
export const takeAlerts = (): ReturnType<typeof alertQueue.getState> => [];
