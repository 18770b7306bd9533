import type { AreaRoutes, OpenParams } from '../../navigation/route';

export type MonitoringParams = {
  Medicine: OpenParams;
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
  Pacs: OpenParams;
  Symptoms: OpenParams;
  AddSymptom: OpenParams;
  SettingSymptoms: OpenParams;
  TestReport: OpenParams;
  TestReportDetail: OpenParams;
  TestReportDocument: OpenParams;
  HealthIndexReport: OpenParams;
  SymptomUpdate: OpenParams;
};

export const monitoringRoutes: AreaRoutes<MonitoringParams> = {
  Medicine: {},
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
  Pacs: {},
  Symptoms: {},
  AddSymptom: {},
  SettingSymptoms: {},
  TestReport: {},
  TestReportDetail: {},
  TestReportDocument: {},
  HealthIndexReport: {},
  SymptomUpdate: {},
};
