import type { Person } from '../../api/records/appointments';
import type {
  CarePlanAdvice,
  CareplanHistoryEntry,
  DiseasesTemplate,
  Icd10Code,
  PersonDisease,
  PersonDocument,
} from '../../api/records/carePlans';
import type { GivenId } from '../../api/records/values';
import type { AreaRoutes, RouteEntry } from '../../navigation/route';
import { type PatientParams, patientRoutes } from '../Patients/routes';
import { snapScanRoute } from '../QrScan/routes';
import type { TeamDoctor } from './form/records';

type DoctorPickerParams<Choice> = {
  title?: string;
  currentData?: Choice;
  onSet: (choice: Choice) => void;
};

/** What the tiles of a care plan's menu hand their screens. */
export type CarePlanMenuParams = {
  person_diseases_id?: GivenId;
  /** The patient; the plan knows him, too. */
  person_id?: GivenId;
  /** Absent when the tile was faster than the plan. */
  carePlan?: PersonDisease;
};

export type CareplanParams = PatientParams & {
  /** Empty for all the doctor's plans */
  CareplanListNewFromChat: { person_id: number | string };
  CareplanNewDetail: { person_diseases_id?: GivenId };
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
  CareplanHistory: { person_diseases_id: GivenId };
  DoctorAdvice: CarePlanMenuParams;
  DoctorAdviceDetail: { data: CarePlanAdvice };
  /** `refetch` reads the plan's advice anew. */
  AddDoctorAdvice: { id: GivenId; refetch: () => void };
  CareplanHistoryDetail: { careplan: CareplanHistoryEntry };
  CareplanPending: undefined;
  /** The documents themselves, or whose and which plan's they are */
  BaseDocument: {
    documents?: PersonDocument[];
    person_diseases_id?: GivenId;
    person_id?: GivenId;
  };
  /** The answer is an empty text when the doctor wants no template. */
  SelectDiseasesTemplates: { onSet: (template: DiseasesTemplate | '') => void };
  SelectDiseasesCode: { onSet: (code: Icd10Code) => void };
  CreateDoctorAdvice: { id: GivenId; fetchData: (isSaved: true) => void };
  ListTopic: undefined;
  SnapScanQR: undefined;
};

export const careplanRoutes: AreaRoutes<CareplanParams> = {
  ...patientRoutes,
  CareplanListNewFromChat: { load: () => import('./CareplanListNewFromChat') },
  CareplanNewDetail: { load: () => import('./invitations/CareplanNewDetail') },
  CareplanParticipatingDetail: {
    load: () => import('./hub/CareplanParticipatingDetail'),
    recordId: 'person_diseases_id',
  },
  CareplanCreateStep2: { load: () => import('./form/CareplanCreateStep2') },
  CareplanCreateStep1: { load: () => import('./form/CareplanCreateStep1') },
  SelectDoctor: { load: () => import('./form/SelectDoctor') },
  SelectMultiDoctor: { load: () => import('./form/SelectMultiDoctor') },
  SelectPatient: { load: () => import('./form/SelectPatient') },
  CarePlanEdit: { load: () => import('./form/CarePlanEdit') },
  CareplanHistory: { load: () => import('./hub/CareplanHistory') },
  DoctorAdvice: { load: () => import('./advice/DoctorAdvice') },
  DoctorAdviceDetail: { load: () => import('./advice/DoctorAdviceDetail') },
  AddDoctorAdvice: { load: () => import('./advice/AddDoctorAdvice') },
  CareplanHistoryDetail: { load: () => import('./hub/CareplanHistoryDetail') },
  CareplanPending: { load: () => import('./invitations/CareplanPending') },
  BaseDocument: { load: () => import('./documents/BaseDocument') },
  SelectDiseasesTemplates: { load: () => import('./form/SelectDiseasesTemplates') },
  SelectDiseasesCode: { load: () => import('./form/SelectDiseasesCode') },
  CreateDoctorAdvice: { load: () => import('./advice/CreateDoctorAdvice') },
  ListTopic: { load: () => import('./hub/ListTopic') },
  SnapScanQR: snapScanRoute,
};

/** The tab's own screen. */
export const careplanTab: RouteEntry = { load: () => import('./CareplanListNew') };
