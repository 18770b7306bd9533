/*
 * Registers the call screen, whose code is imported only when `load` runs.
 */
import type { AreaRoutes } from '../../navigation/route';

export type CallParams = { CallScreen2: undefined };

export const callRoutes: AreaRoutes<CallParams> = {
  CallScreen2: { load: () => import('./contractOnly/CallScreen'), isWide: true },
};
