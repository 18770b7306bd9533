import type { DocumentFile, PersonDisease } from '../../api/records/carePlans';
import type { PersonStat, VitalSignCode } from '../../api/records/monitoring';
import type { GivenId, Id } from '../../api/records/values';
import type { AreaRoutes } from '../../navigation/route';
import type { CarePlanMenuParams } from '../Careplan/routes';
import type { VitalSign } from './vitals/records';

type PlanParams = { careplan: PersonDisease };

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
  VitalSignDetail: { bigItem: VitalSign };
  AddListVitalSigns: { data?: PersonStat[] } | undefined;
  SettingVitalSigns: CarePlanMenuParams;
  Pacs: CarePlanMenuParams;
  Symptoms: CarePlanMenuParams;
  AddSymptom: CarePlanMenuParams;
  SettingSymptoms: CarePlanMenuParams;
  TestReport: CarePlanMenuParams;
  TestReportDetail: TestResultParams;
  TestReportDocument: { documentName: string; data: DocumentFile[] };
  HealthIndexReport: HealthIndexParams;
  SymptomUpdate: CarePlanMenuParams;
};

export const monitoringRoutes: AreaRoutes<MonitoringParams> = {
  Medicine: { load: () => import('./medicine/Medicine') },
  MedicineList: { load: () => import('./older/MedicineList') },
  MedicineDocument: { load: () => import('./older/MedicineDocument') },
  TestInformation: { load: () => import('./older/TestInformation') },
  TestList: { load: () => import('./older/TestList') },
  TestDocument: { load: () => import('./older/TestDocument') },
  TestDetail: { load: () => import('./older/TestDetail') },
  SettingParameter: { load: () => import('./older/SettingParameter') },
  VitalSigns: { load: () => import('./vitals/VitalSigns') },
  VitalSignDetail: { load: () => import('./vitals/VitalSignDetail') },
  AddListVitalSigns: { load: () => import('./vitals/AddListVitalSigns') },
  SettingVitalSigns: { load: () => import('./vitals/SettingVitalSigns') },
  Pacs: { load: () => import('./labResults/Pacs') },
  Symptoms: { load: () => import('./symptoms/Symptoms') },
  AddSymptom: { load: () => import('./symptoms/AddSymptom') },
  SettingSymptoms: { load: () => import('./symptoms/SettingSymptoms') },
  TestReport: { load: () => import('./labResults/TestReport') },
  TestReportDetail: { load: () => import('./labResults/TestReportDetail') },
  TestReportDocument: { load: () => import('./labResults/TestReportDocument') },
  HealthIndexReport: { load: () => import('./older/HealthIndexReport') },
  SymptomUpdate: { load: () => import('./older/SymptomUpdate') },
};
