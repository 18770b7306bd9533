import type { ScreenEntry } from '../../navigation/route';

/** Registered with the care plans, which most codes lead to. */
export const snapScanRoute: ScreenEntry = { load: () => import('./SnapScanQR') };
