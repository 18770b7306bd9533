/*
 * Maps the working-time screen's route to a module that `load` imports on demand.
 */
import type { AreaRoutes } from '../../navigation/route';

export type WorkingTimeParams = { SetupWorkingTimeSlot: undefined };

export const workingTimeRoutes: AreaRoutes<WorkingTimeParams> = {
  SetupWorkingTimeSlot: { load: () => import('./SetupWorkingTimeSlot') },
};
