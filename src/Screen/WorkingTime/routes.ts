import type { ScreenEntry } from '../../navigation/route';

/** Registered with the workspaces, in whose rooms the doctor receives. */
export const setupWorkingTimeSlotRoute: ScreenEntry = {
  load: () => import('./SetupWorkingTimeSlot'),
};
