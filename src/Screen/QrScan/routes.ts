import type { RouteEntry } from '../../navigation/route';

/** Registered with the care plans, which most codes lead to. */
export const snapScanRoute: RouteEntry = { load: () => import('./SnapScanQR') };
