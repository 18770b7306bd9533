import type { DocumentFile } from '../../api/records/carePlans';
import type { PersonStat } from '../../api/records/monitoring';
import type { GivenId, Id } from '../../api/records/values';
import type { AreaRoutes, OpenParams } from '../../navigation/route';
import type { CarePlanMenuParams } from '../Careplan/routes';
import type { VitalSign } from './vitals/records';

export type MonitoringParams = {
  Medicine: CarePlanMenuParams;
  MedicineList: OpenParams;
  MedicineDocument: OpenParams;
  TestInformation: OpenParams;
  TestList: OpenParams;
  TestDocument: OpenParams;
  TestDetail: OpenParams;
  SettingParameter: OpenParams;
  VitalSigns: CarePlanMenuParams;
  VitalSignDetail: { bigItem: VitalSign };
  AddListVitalSigns: { data?: PersonStat[] } | undefined;
  SettingVitalSigns: CarePlanMenuParams;
  Pacs: CarePlanMenuParams;
  Symptoms: CarePlanMenuParams;
  AddSymptom: CarePlanMenuParams;
  SettingSymptoms: CarePlanMenuParams;
  TestReport: CarePlanMenuParams;
  TestReportDetail: { person_diseases_id: GivenId; person_test_result_id: Id; title: string };
  TestReportDocument: { documentName: string; data: DocumentFile[] };
  HealthIndexReport: OpenParams;
  SymptomUpdate: OpenParams;
};

export const monitoringRoutes: AreaRoutes<MonitoringParams> = {
  Medicine: { load: () => import('./medicine/Medicine') },
  MedicineList: {},
  MedicineDocument: {},
  TestInformation: {},
  TestList: {},
  TestDocument: {},
  TestDetail: {},
  SettingParameter: {},
  VitalSigns: { load: () => import('./vitals/VitalSigns') },
  VitalSignDetail: { load: () => import('./vitals/VitalSignDetail') },
  AddListVitalSigns: { load: () => import('./vitals/AddListVitalSigns') },
  SettingVitalSigns: { load: () => import('./vitals/SettingVitalSigns') },
  Pacs: { load: () => import('./tests/Pacs') },
  Symptoms: { load: () => import('./symptoms/Symptoms') },
  AddSymptom: { load: () => import('./symptoms/AddSymptom') },
  SettingSymptoms: { load: () => import('./symptoms/SettingSymptoms') },
  TestReport: { load: () => import('./tests/TestReport') },
  TestReportDetail: { load: () => import('./tests/TestReportDetail') },
  TestReportDocument: { load: () => import('./tests/TestReportDocument') },
  HealthIndexReport: {},
  SymptomUpdate: {},
};
