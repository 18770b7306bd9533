import type { AreaRoutes, OpenParams } from '../../navigation/route';
import { callScreen2Route } from '../Calls/routes';

export type TelemedicineParams = {
  AppointmentScreen: OpenParams;
  TelemedicineDetailScreen: { id: number | string };
  AppointmentEditScreen: OpenParams;
  InvoiceScreen: { id: number | string; token: string };
  AppointmentCreate: OpenParams;
  MeetingCall: OpenParams;
  CallScreen2: undefined;
  MainScreen2: OpenParams;
};

export const telemedicineRoutes: AreaRoutes<TelemedicineParams> = {
  AppointmentScreen: {},
  TelemedicineDetailScreen: {},
  AppointmentEditScreen: {},
  InvoiceScreen: {},
  AppointmentCreate: {},
  MeetingCall: {},
  CallScreen2: callScreen2Route,
  MainScreen2: {},
};
