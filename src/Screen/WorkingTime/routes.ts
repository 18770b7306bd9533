import type { RouteEntry } from '../../navigation/route';

/** Registered with the workspaces, in whose rooms the doctor receives. */
export const setupWorkingTimeSlotRoute: RouteEntry = {
  load: () => import('./SetupWorkingTimeSlot'),
};
