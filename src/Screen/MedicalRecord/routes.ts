import type { EmrTreatment, HealthRecord } from '../../api/records/medicalRecords';
import type { GivenId } from '../../api/records/values';
import type { AreaRoutes, ScreenEntry } from '../../navigation/route';
import { type CarePlanMenuParams, planOf } from '../Careplan/routes';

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
  HealthRecords: { load: () => import('./visits/HealthRecordsScreen'), about: planOf },
  DetailHealthRecord: {
    load: () => import('./visits/VisitsScreen'),
    about: ({ item, type }) => [item.item.id, type],
  },
  DoctorViewHealthRecords: { load: () => import('./visits/ResultsScreen') },
  EMRDetail: {
    load: () => import('./inpatient/RecordScreen'),
    about: ({ id }) => id,
    isOfWorkspace: true,
  },
  ListEMRDocument: {
    load: () => import('./inpatient/CatalogueScreen'),
    about: ({ id }) => id,
    isOfWorkspace: true,
  },
  TabCLS: {
    load: () => import('./inpatient/orders/LaboratoryScreen'),
    about: ({ id }) => id,
    isOfWorkspace: true,
  },
  TabImageAnalyst: {
    load: () => import('./inpatient/orders/ImagingScreen'),
    about: ({ id }) => id,
    isOfWorkspace: true,
  },
  TabTreatment: {
    load: () => import('./inpatient/treatment/TreatmentsScreen'),
    about: ({ id }) => id,
    isOfWorkspace: true,
  },
  EditTreatment: {
    load: () => import('./inpatient/treatment/TreatmentNoteScreen'),
    about: ({ id, data }) => [id, data.id],
    isOfWorkspace: true,
  },
  ViewHTML: { load: () => import('./contractOnly/SheetScreen'), about: ({ data }) => data },
};

/** The tab's own screen. */
export const medicalRecordTab: ScreenEntry = { load: () => import('./inpatient/RecordsScreen') };
