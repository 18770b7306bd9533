/*
 * Ties each screen name of the area to its parameters and to the module that draws it. The
 * `import()` calls sit inside functions, so a module is requested only when its `load` is called.
 */
import type { Id } from '../../api/records/values';
import type { AreaRoutes } from '../../navigation/route';
import type { BookedPerson } from './booking/records';

export type TelemedicineParams = {
  AppointmentScreen: undefined;
  TelemedicineDetailScreen: { id: number | string };
  AppointmentEditScreen: { id: number | string };
  /**
   * Both are required: PaymentCard passes the invoice's id together with its token.
   */
  InvoiceScreen: { id: number | string; token: string };
  /** The care plan, its patient and its house */
  AppointmentCreate: { person_diseases_id: number; person?: BookedPerson; clinic_id?: Id };
};

export const telemedicineRoutes: AreaRoutes<TelemedicineParams> = {
  AppointmentScreen: { load: () => import('./AppointmentScreen') },
  TelemedicineDetailScreen: {
    load: () => import('./TelemedicineDetailScreen'),
    about: ({ id }) => id,
  },
  AppointmentEditScreen: {
    load: () => import('./contractOnly/AppointmentEditScreen'),
    about: ({ id }) => id,
  },
  InvoiceScreen: { load: () => import('./invoice/InvoiceScreen'), about: ({ id }) => id },
  AppointmentCreate: {
    load: () => import('./booking/AppointmentCreate'),
    // These parameters hold no `id`; the care plan's id identifies the screen instead.
    about: ({ person_diseases_id }) => person_diseases_id,
    isOfWorkspace: true,
  },
};
