import type { AreaRoutes, OpenParams } from '../../navigation/route';

export type TelemedicineParams = {
  AppointmentScreen: OpenParams;
  TelemedicineDetailScreen: { id: number | string };
  AppointmentEditScreen: OpenParams;
  InvoiceScreen: { id: number | string; token: string };
  AppointmentCreate: OpenParams;
  MeetingCall: OpenParams;
  CallScreen2: OpenParams;
  MainScreen2: OpenParams;
};

export const telemedicineRoutes: AreaRoutes<TelemedicineParams> = {
  AppointmentScreen: {},
  TelemedicineDetailScreen: {},
  AppointmentEditScreen: {},
  InvoiceScreen: {},
  AppointmentCreate: {},
  MeetingCall: {},
  CallScreen2: {},
  MainScreen2: {},
};
