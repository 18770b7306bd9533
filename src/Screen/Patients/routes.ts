import type { RouteEntry } from '../../navigation/route';

/** Registered with the care plans, which the patients belong to. */
export const patientAddRoute: RouteEntry = { load: () => import('./PatientAddScreen') };
