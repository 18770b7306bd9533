import type { DocumentFile } from '../../api/records/carePlans';
import type { Id } from '../../api/records/identity';
import type { GivenId } from '../../api/records/values';
import type { AreaRoutes, OpenParams } from '../../navigation/route';
import type { CarePlanMenuParams } from '../Careplan/routes';

export type MonitoringParams = {
  Medicine: CarePlanMenuParams;
  MedicineList: OpenParams;
  MedicineDocument: OpenParams;
  TestInformation: OpenParams;
  TestList: OpenParams;
  TestDocument: OpenParams;
  TestDetail: OpenParams;
  SettingParameter: OpenParams;
  VitalSigns: OpenParams;
  VitalSignDetail: OpenParams;
  AddListVitalSigns: OpenParams;
  SettingVitalSigns: OpenParams;
  Pacs: CarePlanMenuParams;
  Symptoms: OpenParams;
  AddSymptom: OpenParams;
  SettingSymptoms: OpenParams;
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
  VitalSigns: {},
  VitalSignDetail: {},
  AddListVitalSigns: {},
  SettingVitalSigns: {},
  Pacs: { load: () => import('./tests/Pacs') },
  Symptoms: {},
  AddSymptom: {},
  SettingSymptoms: {},
  TestReport: { load: () => import('./tests/TestReport') },
  TestReportDetail: { load: () => import('./tests/TestReportDetail') },
  TestReportDocument: { load: () => import('./tests/TestReportDocument') },
  HealthIndexReport: {},
  SymptomUpdate: {},
};
