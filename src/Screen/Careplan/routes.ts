/*
 * Names the care plan screens, the parameters each one takes, and how each is loaded.
 * `CareplanParams` and `careplanRoutes` belong together: a new screen needs its parameters in the
 * one and its entry in the other. In an entry, `load` imports the screen's module when called, and
 * `about` picks from the parameters the ids that tell what the screen shows. The records and forms
 * are imported as types only, so this table doesn't pull their code in.
 */
import type {
  CarePlanAdvice,
  CareplanHistoryEntry,
  DiseasesTemplate,
  Icd10Code,
  PersonDisease,
  PersonDocument,
} from '../../api/records/carePlans';
import type { Person } from '../../api/records/patients';
import type { GivenId, Id } from '../../api/records/values';
import { type AreaRoutes, FOR_ASKER, type ScreenEntry } from '../../navigation/route';
import type { TeamDoctor } from './form/records';
import type { PlanTab } from './records';

/**
 * `currentData` and `onSet` share one type, so a picker takes its present choice in the same shape
 * in which it gives the new one: a single doctor for `SelectDoctor`, an array for
 * `SelectMultiDoctor`.
 */
type DoctorPickerParams<Choice> = {
  title?: string;
  currentData?: Choice;
  onSet: (choice: Choice) => void;
};

/** The parameters of all screens that a care plan's menu opens */
export type CarePlanMenuParams = {
  person_diseases_id?: GivenId;
  /** The patient, who is also in `carePlan` */
  person_id?: GivenId;
  /** Absent if the tile was tapped before the plan was loaded */
  carePlan?: PersonDisease;
};

/** The plan whose tile was tapped */
export const planOf = ({ person_diseases_id, carePlan }: CarePlanMenuParams) =>
  person_diseases_id ?? carePlan?.id;

/**
 * Screens marked `undefined` take no parameters. Those with a callback such as `onSet` can only be
 * opened from running code, since a function can't be written into an address.
 */
export type CareplanParams = {
  /** Empty for all the doctor's plans */
  CareplanListNewFromChat: { person_id: number | string };
  CareplanNewDetail: { person_diseases_id?: GivenId };
  CareplanParticipatingDetail: {
    person_diseases_id?: number | string;
    tab?: PlanTab;
    autoScroll?: boolean;
    person_id?: number | string;
    /** The patient from whose page it was opened: the way back leads there, even if the plan is open below. */
    from?: GivenId;
  };
  CareplanCreateStep2: { formDataStep1: { patient: Person; diseasesTemplates?: DiseasesTemplate } };
  CareplanCreateStep1: undefined;
  SelectDoctor: DoctorPickerParams<TeamDoctor>;
  SelectMultiDoctor: DoctorPickerParams<TeamDoctor[]>;
  SelectPatient: { onSet: (patient: Person) => void };
  CarePlanEdit: { careplan: PersonDisease; isMain: boolean; clinic_id?: Id };
  CareplanHistory: { person_diseases_id: GivenId };
  DoctorAdvice: CarePlanMenuParams;
  DoctorAdviceDetail: { data: CarePlanAdvice; planId?: GivenId };
  /** `refetch` reads the plan's advice anew. */
  AddDoctorAdvice: { id: GivenId; refetch?: () => void };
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
  /**
   * The callback's type accepts nothing but true, so it can't be used to report that nothing was
   * saved.
   */
  CreateDoctorAdvice: { id: GivenId; fetchData: (isSaved: true) => void };
};

/**
 * Each path is written out in its own `import()`, because the bundler has to find the modules
 * without running the code.
 */
export const careplanRoutes: AreaRoutes<CareplanParams> = {
  CareplanListNewFromChat: {
    load: () => import('./CareplanListNewFromChat'),
    about: ({ person_id }) => person_id,
  },
  CareplanNewDetail: {
    load: () => import('./invitations/CareplanNewDetail'),
    about: ({ person_diseases_id }) => person_diseases_id,
  },
  CareplanParticipatingDetail: {
    load: () => import('./hub/CareplanParticipatingDetail'),
    // The same plan opened from a patient's page gives another value than without it: plan 12 from
    // patient 3 gives [12, 3], otherwise [12, undefined]. `tab` and `autoScroll` are left out, as
    // they only say where on the page to begin.
    about: ({ person_diseases_id, from }) => [person_diseases_id, from],
  },
  CareplanCreateStep2: {
    load: () => import('./form/CareplanCreateStep2'),
    // The patient must already be chosen: without one, reading the id here throws.
    about: ({ formDataStep1 }) => formDataStep1.patient.id,
    isOfWorkspace: true,
  },
  CareplanCreateStep1: { load: () => import('./form/CareplanCreateStep1'), isOfWorkspace: true },
  SelectDoctor: {
    load: () => import('./form/SelectDoctor'),
    about: FOR_ASKER,
    isOfWorkspace: true,
  },
  SelectMultiDoctor: {
    load: () => import('./form/SelectMultiDoctor'),
    about: FOR_ASKER,
    isOfWorkspace: true,
  },
  SelectPatient: {
    load: () => import('./form/SelectPatient'),
    about: FOR_ASKER,
    isOfWorkspace: true,
  },
  CarePlanEdit: {
    load: () => import('./form/CarePlanEdit'),
    // `isMain` is part of it, so the same plan edited in the other role gives a different value.
    about: ({ careplan, isMain }) => [careplan.id, isMain],
    isOfWorkspace: true,
  },
  CareplanHistory: {
    load: () => import('./hub/CareplanHistory'),
    about: ({ person_diseases_id }) => person_diseases_id,
  },
  DoctorAdvice: { load: () => import('./advice/DoctorAdvice'), about: planOf },
  DoctorAdviceDetail: {
    load: () => import('./advice/DoctorAdviceDetail'),
    about: ({ data }) => data.id,
  },
  AddDoctorAdvice: { load: () => import('./advice/AddDoctorAdvice'), about: ({ id }) => id },
  CareplanHistoryDetail: {
    load: () => import('./hub/CareplanHistoryDetail'),
    about: ({ careplan }) => careplan.id,
  },
  CareplanPending: { load: () => import('./invitations/CareplanPending') },
  BaseDocument: {
    load: () => import('./contractOnly/BaseDocument'),
    // The plan and the patient keep their places even when absent, so a plan 4 isn't mistaken for
    // a patient 4. Documents 3 and 5 given by themselves make [undefined, undefined, 3, 5]. The
    // default of an empty array is needed because a caller may name only the plan or the patient.
    about: ({ documents = [], person_diseases_id, person_id }) => [
      person_diseases_id,
      person_id,
      ...documents.map(({ id }) => id),
    ],
  },
  SelectDiseasesTemplates: {
    load: () => import('./form/SelectDiseasesTemplates'),
    about: FOR_ASKER,
    isOfWorkspace: true,
  },
  SelectDiseasesCode: { load: () => import('./form/SelectDiseasesCode'), about: FOR_ASKER },
  CreateDoctorAdvice: {
    load: () => import('./contractOnly/CreateDoctorAdvice'),
    about: ({ id }) => id,
  },
};

/** The tab's own screen. */
export const careplanTab: ScreenEntry = { load: () => import('./CareplanListNew') };
