import type { AreaRoutes, OpenParams, RouteEntry } from '../../navigation/route';
import { patientAddRoute } from '../Patients/routes';

export type CareplanParams = {
  /** Empty for all the doctor's plans */
  CareplanListNewFromChat: { person_id: number | string };
  PatientAddScreen: undefined;
  PatientDetailScreen: OpenParams;
  SurveyAnswerScreen: OpenParams;
  CareplanNewDetail: OpenParams;
  CareplanParticipatingDetail: {
    person_diseases_id?: number | string;
    tab?: 1 | 2 | 3 | 4 | 5;
    autoScroll?: boolean;
    person_id?: number | string;
  };
  CareplanCreateStep2: OpenParams;
  CareplanCreateStep1: undefined;
  SelectDoctor: OpenParams;
  SelectMultiDoctor: OpenParams;
  SelectPatient: OpenParams;
  CarePlanEdit: OpenParams;
  CareplanHistory: OpenParams;
  DoctorAdvice: OpenParams;
  DoctorAdviceDetail: OpenParams;
  AddDoctorAdvice: OpenParams;
  CareplanHistoryDetail: OpenParams;
  CareplanPending: undefined;
  BaseDocument: OpenParams;
  SelectDiseasesTemplates: OpenParams;
  SelectDiseasesCode: OpenParams;
  CreateDoctorAdvice: OpenParams;
  ListTopic: OpenParams;
  SnapScanQR: OpenParams;
};

export const careplanRoutes: AreaRoutes<CareplanParams> = {
  CareplanListNewFromChat: { load: () => import('./CareplanListNewFromChat') },
  PatientAddScreen: patientAddRoute,
  PatientDetailScreen: {},
  SurveyAnswerScreen: {},
  CareplanNewDetail: {},
  CareplanParticipatingDetail: {},
  CareplanCreateStep2: {},
  CareplanCreateStep1: {},
  SelectDoctor: {},
  SelectMultiDoctor: {},
  SelectPatient: {},
  CarePlanEdit: {},
  CareplanHistory: {},
  DoctorAdvice: {},
  DoctorAdviceDetail: {},
  AddDoctorAdvice: {},
  CareplanHistoryDetail: {},
  CareplanPending: {},
  BaseDocument: {},
  SelectDiseasesTemplates: {},
  SelectDiseasesCode: {},
  CreateDoctorAdvice: {},
  ListTopic: {},
  SnapScanQR: {},
};

/** The tab's own screen. */
export const careplanTab: RouteEntry = { load: () => import('./CareplanListNew') };
