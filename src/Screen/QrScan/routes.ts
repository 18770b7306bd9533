/*
 * Registers the scanner, whose code is loaded when its route needs it.
 */
import type { AreaRoutes } from '../../navigation/route';

export type QrScanParams = { SnapScanQR: undefined };

export const qrScanRoutes: AreaRoutes<QrScanParams> = {
  SnapScanQR: { load: () => import('./SnapScanQR') },
};
