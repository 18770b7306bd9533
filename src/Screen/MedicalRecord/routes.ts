import type { EmrTreatment, HealthRecord } from '../../api/records/medicalRecords';
import type { GivenId } from '../../api/records/values';
import type { AreaRoutes, RouteEntry } from '../../navigation/route';
import type { CarePlanMenuParams } from '../Careplan/routes';

/** The medical record's id */
type RecordParams = { id: GivenId };

export type MedicalRecordParams = {
  HealthRecords: CarePlanMenuParams;
  DetailHealthRecord: {
    item: { item: HealthRecord; person_diseases_id?: GivenId; person_id?: GivenId };
    /** Of all the clinic's patients, not from a care plan */
    type?: 'all_skb';
  };
  DoctorViewHealthRecords: undefined;
  EMRDetail: RecordParams;
  ListEMRDocument: RecordParams;
  TabCLS: RecordParams;
  TabImageAnalyst: RecordParams;
  TabTreatment: RecordParams;
  EditTreatment: RecordParams & { data: EmrTreatment };
  ViewHTML: { data?: string } | undefined;
};

export const medicalRecordRoutes: AreaRoutes<MedicalRecordParams> = {
  HealthRecords: { load: () => import('./visits/HealthRecordsScreen') },
  DetailHealthRecord: { load: () => import('./visits/VisitsScreen') },
  DoctorViewHealthRecords: { load: () => import('./visits/ResultsScreen') },
  EMRDetail: { load: () => import('./inpatient/RecordScreen'), recordId: 'id' },
  ListEMRDocument: { load: () => import('./inpatient/CatalogueScreen'), recordId: 'id' },
  TabCLS: { load: () => import('./inpatient/orders/LaboratoryScreen'), recordId: 'id' },
  TabImageAnalyst: { load: () => import('./inpatient/orders/ImagingScreen'), recordId: 'id' },
  TabTreatment: { load: () => import('./inpatient/treatment/TreatmentsScreen'), recordId: 'id' },
  EditTreatment: { load: () => import('./inpatient/treatment/TreatmentNoteScreen') },
  ViewHTML: { load: () => import('./visits/SheetScreen') },
};

/** The tab's own screen. */
export const medicalRecordTab: RouteEntry = { load: () => import('./inpatient/RecordsScreen') };
