import type { ScreenEntry } from '../../navigation/route';

/** Registered with the appointments, whose visits it belongs to. */
export const callScreen2Route: ScreenEntry = { load: () => import('./CallScreen') };
