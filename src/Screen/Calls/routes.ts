import type { RouteEntry } from '../../navigation/route';

/** Registered with the appointments, whose visits it belongs to. */
export const callScreen2Route: RouteEntry = { load: () => import('./CallScreen2') };
