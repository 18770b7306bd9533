import type { Person } from '../../api/records/appointments';
import type { DiseasesTemplate, Icd10Code, PersonDisease } from '../../api/records/carePlans';
import type { AreaRoutes, OpenParams, RouteEntry } from '../../navigation/route';
import { patientAddRoute } from '../Patients/routes';
import type { TeamDoctor } from './form/records';

type DoctorPickerParams<Choice> = {
  title?: string;
  currentData?: Choice;
  onSet: (choice: Choice) => void;
};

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
  CareplanCreateStep2: { formDataStep1: { patient: Person; diseasesTemplates?: DiseasesTemplate } };
  CareplanCreateStep1: undefined;
  SelectDoctor: DoctorPickerParams<TeamDoctor>;
  SelectMultiDoctor: DoctorPickerParams<TeamDoctor[]>;
  SelectPatient: { onSet: (patient: Person) => void };
  CarePlanEdit: { careplan: PersonDisease; isMain: boolean };
  CareplanHistory: OpenParams;
  DoctorAdvice: OpenParams;
  DoctorAdviceDetail: OpenParams;
  AddDoctorAdvice: OpenParams;
  CareplanHistoryDetail: OpenParams;
  CareplanPending: undefined;
  BaseDocument: OpenParams;
  /** The answer is an empty text when the doctor wants no template. */
  SelectDiseasesTemplates: { onSet: (template: DiseasesTemplate | '') => void };
  SelectDiseasesCode: { onSet: (code: Icd10Code) => void };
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
  CareplanCreateStep2: { load: () => import('./form/CareplanCreateStep2') },
  CareplanCreateStep1: { load: () => import('./form/CareplanCreateStep1') },
  SelectDoctor: { load: () => import('./form/SelectDoctor') },
  SelectMultiDoctor: { load: () => import('./form/SelectMultiDoctor') },
  SelectPatient: { load: () => import('./form/SelectPatient') },
  CarePlanEdit: { load: () => import('./form/CarePlanEdit') },
  CareplanHistory: {},
  DoctorAdvice: {},
  DoctorAdviceDetail: {},
  AddDoctorAdvice: {},
  CareplanHistoryDetail: {},
  CareplanPending: {},
  BaseDocument: {},
  SelectDiseasesTemplates: { load: () => import('./form/SelectDiseasesTemplates') },
  SelectDiseasesCode: { load: () => import('./form/SelectDiseasesCode') },
  CreateDoctorAdvice: {},
  ListTopic: {},
  SnapScanQR: {},
};

/** The tab's own screen. */
export const careplanTab: RouteEntry = { load: () => import('./CareplanListNew') };
