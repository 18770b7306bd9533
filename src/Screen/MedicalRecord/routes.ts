import type { AreaRoutes, OpenParams, RouteEntry } from '../../navigation/route';

export type MedicalRecordParams = {
  HealthRecords: OpenParams;
  DetailHealthRecord: OpenParams;
  DoctorViewHealthRecords: OpenParams;
  EMRDetail: OpenParams;
  ListEMRDocument: OpenParams;
  TabCLS: OpenParams;
  TabImageAnalyst: OpenParams;
  TabTreatment: OpenParams;
  EditTreatment: OpenParams;
  ViewHTML: OpenParams;
};

export const medicalRecordRoutes: AreaRoutes<MedicalRecordParams> = {
  HealthRecords: {},
  DetailHealthRecord: {},
  DoctorViewHealthRecords: {},
  EMRDetail: {},
  ListEMRDocument: {},
  TabCLS: {},
  TabImageAnalyst: {},
  TabTreatment: {},
  EditTreatment: {},
  ViewHTML: {},
};

/** The tab's own screen. */
export const medicalRecordTab: RouteEntry = {};
