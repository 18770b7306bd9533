/*
 * Says which params each monitoring screen takes, how its module is loaded and what it is about.
 * `MonitoringParams` maps route names to params, and the table below is typed by it, so an `about`
 * reads the params of its own screen. Each `load` is a dynamic import that runs when it is called,
 * not when this table is read. An `about` gives the id or ids that the params point to; where they
 * are `CarePlanMenuParams`, that is left to `planOf`.
 */
import type { DocumentFile, PersonDisease } from '../../api/records/carePlans';
import type { PersonStat, VitalSignCode } from '../../api/records/monitoring';
import type { GivenId, Id } from '../../api/records/values';
import type { AreaRoutes } from '../../navigation/route';
import { type CarePlanMenuParams, planOf } from '../Careplan/routes';
import type { VitalSign } from './vitals/records';

/**
 * The plan is called `careplan` here and `carePlan` in `CarePlanMenuParams`. `usePlan` takes
 * either, so renaming one means changing that hook as well.
 */
type PlanParams = { careplan: PersonDisease };

/**
 * `person_test_result_id` is what both detail routes name in `about`; the plan's id and the title
 * only come along.
 */
type TestResultParams = { person_diseases_id: GivenId; person_test_result_id: Id; title: string };

type HealthIndexParams = {
  person_id: GivenId;
  startDate: string;
  endDate: string;
  /** The sign's code, name and unit */
  type: VitalSignCode;
  title: string;
  unit: string;
  /** The latest values of the patient; `suffixes` stands behind the field. */
  healthProfileArray: { code: VitalSignCode; value: string; suffixes?: string }[];
};

export type MonitoringParams = {
  Medicine: CarePlanMenuParams;
  MedicineList: CarePlanMenuParams;
  MedicineDocument: CarePlanMenuParams;
  TestInformation: PlanParams;
  TestList: PlanParams;
  TestDocument: PlanParams;
  TestDetail: TestResultParams & { create_person?: string; date?: string };
  SettingParameter: CarePlanMenuParams;
  VitalSigns: CarePlanMenuParams;
  /**
   * `bigItem` brings the patient and the code that `about` needs, so the plan's id can be left
   * out.
   */
  VitalSignDetail: { bigItem: VitalSign; person_diseases_id?: GivenId };
  AddListVitalSigns: { data?: PersonStat[] } | undefined;
  SettingVitalSigns: CarePlanMenuParams;
  Pacs: CarePlanMenuParams;
  Symptoms: CarePlanMenuParams;
  AddSymptom: CarePlanMenuParams;
  SettingSymptoms: CarePlanMenuParams;
  TestReport: CarePlanMenuParams;
  TestReportDetail: TestResultParams;
  TestReportDocument: { documentName: string; data: DocumentFile[]; patient?: string };
  HealthIndexReport: HealthIndexParams;
  SymptomUpdate: CarePlanMenuParams;
};

export const monitoringRoutes: AreaRoutes<MonitoringParams> = {
  Medicine: { load: () => import('./medicine/Medicine'), about: planOf },
  MedicineList: { load: () => import('./contractOnly/MedicineList'), about: planOf },
  MedicineDocument: { load: () => import('./contractOnly/MedicineDocument'), about: planOf },
  TestInformation: {
    load: () => import('./contractOnly/TestInformation'),
    // These params always hold the whole plan, so its id is read directly and not through
    // `planOf`.
    about: ({ careplan }) => careplan.id,
  },
  TestList: { load: () => import('./contractOnly/TestList'), about: ({ careplan }) => careplan.id },
  TestDocument: {
    load: () => import('./contractOnly/TestDocument'),
    about: ({ careplan }) => careplan.id,
  },
  TestDetail: {
    load: () => import('./contractOnly/TestDetail'),
    about: ({ person_test_result_id }) => person_test_result_id,
  },
  SettingParameter: { load: () => import('./contractOnly/SettingParameter'), about: planOf },
  VitalSigns: { load: () => import('./vitals/VitalSigns'), about: planOf },
  VitalSignDetail: {
    load: () => import('./vitals/VitalSignDetail'),
    // The code alone is the same for every patient, so the patient belongs to it.
    about: ({ bigItem }) => [bigItem.person_id, bigItem.code],
  },
  AddListVitalSigns: {
    load: () => import('./contractOnly/AddListVitalSigns'),
    // The first entry answers for the whole list, so the entries should belong to one patient. An
    // empty list, or none, gives undefined.
    about: ({ data }) => data?.[0]?.person_id,
  },
  SettingVitalSigns: { load: () => import('./vitals/SettingVitalSigns'), about: planOf },
  Pacs: { load: () => import('./imaging/Pacs'), about: planOf },
  Symptoms: { load: () => import('./symptoms/Symptoms'), about: planOf },
  AddSymptom: { load: () => import('./symptoms/AddSymptom'), about: planOf },
  SettingSymptoms: { load: () => import('./symptoms/SettingSymptoms'), about: planOf },
  TestReport: { load: () => import('./labResults/TestReport'), about: planOf },
  TestReportDetail: {
    load: () => import('./labResults/TestReportDetail'),
    about: ({ person_test_result_id }) => person_test_result_id,
  },
  TestReportDocument: {
    load: () => import('./labResults/TestReportDocument'),
    // One document can consist of several files, so this is a list of ids in the order of `data`,
    // and an empty list if there are no files.
    about: ({ data }) => data.map(({ id }) => id),
  },
  HealthIndexReport: {
    load: () => import('./contractOnly/HealthIndexReport'),
    // The period isn't part of this: two reports on the same patient and sign are about the same
    // thing, even if their dates differ.
    about: ({ person_id, type }) => [person_id, type],
  },
  SymptomUpdate: { load: () => import('./contractOnly/SymptomUpdate'), about: planOf },
};
