import type { AreaRoutes } from '../../navigation/route';
import { callScreen2Route } from '../Calls/routes';
import {
  type MainScreen2Params,
  type MeetingCallParams,
  mainScreen2Route,
  meetingCallRoute,
} from '../VideoVisit/routes';
import type { BookedPerson } from './booking/records';

export type TelemedicineParams = {
  AppointmentScreen: undefined;
  TelemedicineDetailScreen: { id: number | string };
  AppointmentEditScreen: { id: number | string };
  InvoiceScreen: { id: number | string; token: string };
  /** The care plan and its patient */
  AppointmentCreate: { person_diseases_id: number; person?: BookedPerson };
  MeetingCall: MeetingCallParams;
  CallScreen2: undefined;
  MainScreen2: MainScreen2Params;
};

export const telemedicineRoutes: AreaRoutes<TelemedicineParams> = {
  AppointmentScreen: { load: () => import('./AppointmentScreen') },
  TelemedicineDetailScreen: {
    load: () => import('./TelemedicineDetailScreen'),
    about: ({ id }) => id,
  },
  AppointmentEditScreen: {
    load: () => import('./booking/AppointmentEditScreen'),
    about: ({ id }) => id,
  },
  InvoiceScreen: { load: () => import('./invoice/InvoiceScreen'), about: ({ id }) => id },
  AppointmentCreate: {
    load: () => import('./booking/AppointmentCreate'),
    about: ({ person_diseases_id }) => person_diseases_id,
  },
  MeetingCall: meetingCallRoute,
  CallScreen2: callScreen2Route,
  MainScreen2: mainScreen2Route,
};
