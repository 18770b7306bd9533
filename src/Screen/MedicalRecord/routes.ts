import type { EmrTreatment } from '../../api/records/medicalRecords';
import type { GivenId } from '../../api/records/values';
import type { AreaRoutes, OpenParams, RouteEntry } from '../../navigation/route';

/** The medical record's id */
type RecordParams = { id: GivenId };

export type MedicalRecordParams = {
  HealthRecords: OpenParams;
  DetailHealthRecord: OpenParams;
  DoctorViewHealthRecords: OpenParams;
  EMRDetail: RecordParams;
  ListEMRDocument: RecordParams;
  TabCLS: RecordParams;
  TabImageAnalyst: RecordParams;
  TabTreatment: RecordParams;
  EditTreatment: RecordParams & { data: EmrTreatment };
  ViewHTML: OpenParams;
};

export const medicalRecordRoutes: AreaRoutes<MedicalRecordParams> = {
  HealthRecords: {},
  DetailHealthRecord: {},
  DoctorViewHealthRecords: {},
  EMRDetail: { load: () => import('./inpatient/RecordScreen'), recordId: 'id' },
  ListEMRDocument: { load: () => import('./inpatient/CatalogueScreen'), recordId: 'id' },
  TabCLS: { load: () => import('./inpatient/orders/LaboratoryScreen'), recordId: 'id' },
  TabImageAnalyst: { load: () => import('./inpatient/orders/ImagingScreen'), recordId: 'id' },
  TabTreatment: { load: () => import('./inpatient/treatment/TreatmentsScreen'), recordId: 'id' },
  EditTreatment: { load: () => import('./inpatient/treatment/TreatmentNoteScreen') },
  ViewHTML: {},
};

/** The tab's own screen. */
export const medicalRecordTab: RouteEntry = { load: () => import('./inpatient/RecordsScreen') };
