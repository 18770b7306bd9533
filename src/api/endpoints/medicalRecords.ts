import type { RequestClass } from '../BaseRequest';
import type { ConsultingRoom } from '../records/appointments';
import type {
  EmrIndication,
  EmrTreatment,
  EmrTreatmentDay,
  HealthRecord,
  IndicationAttachment,
  IndicationDocument,
  LisIndicationResult,
  MedicalRecord,
  MedicalRecordListEntry,
  PatientVisitDetail,
  PatientVisitOfRecord,
  PatientVisitRow,
} from '../records/medicalRecords';
import type { PagedReply, PageQuery, PaginatorQuery } from '../records/paging';
import type { Answer, HttpReply, PageInfo, Params } from '../records/reply';
import type { GivenId } from '../records/values';
import { path } from './path';

/** laboratory, imaging */
type IndicationKind = 1 | 2;

type HealthRecordQuery = PageQuery & {
  clinic_id: number | null;
  cr_id?: string;
  keyword?: string;
  from?: string;
  to?: string;
};

type RecordCountQuery = { clinic_id: number | null; returntype: 'countrecord' };

/**
 * A hospital's medical records and the clinics' health records. Before a record is read, a `sync…`
 * method has the back end fetch what the hospital's system holds by now.
 */
export const medicalRecordEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    getListEMR(params: PageQuery & { clinic_id: number | null; keyword?: string }) {
      return this.get<PagedReply<MedicalRecordListEntry>>(
        'api/go/medical_record/workspace',
        params,
      );
    }

    getMedicalRecord(medicalRecordId: number, params?: Params) {
      return this.get<Answer<MedicalRecord>>(
        path`api/v1/medical-records/${medicalRecordId}/master`,
        params,
      );
    }

    // Orders and their results

    /** A plain list: there is a further page while the last one was full. */
    getIndications(medicalRecordId: number, params: PaginatorQuery & { type: IndicationKind }) {
      return this.get<Answer<EmrIndication[]>>(
        path`api/doctor/emr/${medicalRecordId}/indications`,
        params,
      );
    }

    /** `ids` of orders, joined by "," */
    getListIndicationIds(params: { ids: string }) {
      return this.get<HttpReply<{ data: LisIndicationResult[] }>>(
        'api/go/core/lis/indications_by_ids',
        params,
      );
    }

    /** The record's sheets of results. */
    getListResultCDHA(params: PageQuery & { medical_record_id: number; type: IndicationKind }) {
      return this.get<HttpReply<{ data: IndicationAttachment[] }>>(
        'api/go/emr_indication_attachments',
        params,
      );
    }

    getListResultIndication(indicationId: number) {
      return this.get<HttpReply<LisIndicationResult>>(
        path`api/go/core/lis/indications/${indicationId}`,
      );
    }

    /** `resultId` is the `id` in the order's `result`. */
    getIndicationsDocuments(resultId: number) {
      return this.get<Answer<{ documents: IndicationDocument[] }>>(
        path`api/doctor/emr/indication/result/${resultId}/show`,
      );
    }

    // The page that reads these tells of a lost connection itself.

    putReadIndication(indicationId: number) {
      return this.put<Answer<EmrIndication>>(
        path`api/doctor/emr/indication/${indicationId}/read`,
        {},
        undefined,
        false,
      );
    }

    syncCoreIndication(indicationId: number) {
      return this.post<HttpReply<unknown>>(
        path`api/go/zeva-hv/sync-core-indication-medical-record/${indicationId}`,
        {},
        undefined,
        false,
      );
    }

    syncCoreIndicationListIds(body: { emr_indication_ids: number[] }) {
      return this.post<HttpReply<unknown>>(
        'api/go/zeva-hv/sync-core-indication-medical-record-by-ids',
        body,
        undefined,
        false,
      );
    }

    // Treatment sheets

    /** Days, in a plain list as `getIndications` has it. */
    getTreatmentByDate(medicalRecordId: number, params: PaginatorQuery) {
      return this.get<Answer<EmrTreatmentDay[]>>(
        path`api/v1/medical-records/${medicalRecordId}/emr-treatments-by-date`,
        params,
      );
    }

    getTreatmentById(treatmentId: number) {
      return this.get<HttpReply<EmrTreatment>>(
        path`api/go/medical_record/treatment/${treatmentId}`,
      );
    }

    /** `medical_record_hv_id` is the record's `ref_id` as a number. */
    syncCoreTreatmentEmr(body: {
      treatment_id: [number];
      medical_record_id: number;
      medical_record_hv_id: number;
    }) {
      return this.post<HttpReply<unknown>>(
        'api/go/zeva-hv/sync-core-treatment-medical-record',
        body,
        undefined,
        false,
      );
    }

    /** Keeps the note of one sheet. */
    postEmrTreatment(treatmentId: number, body: { note: string }) {
      return this.post<Answer<EmrTreatment>>(path`api/v1/emr-treatments/${treatmentId}`, body);
    }

    // Health records and visits

    /** Asked for the count, it answers with `total` alone. */
    getHealthRecordList(params: RecordCountQuery | HealthRecordQuery) {
      return this.get<HttpReply<{ data: HealthRecord[]; page: PageInfo; total: number }>>(
        'api/go/health_records',
        params,
      );
    }

    getListCRFilter(params: PaginatorQuery & { ws_id: number | null }) {
      return this.get<HttpReply<{ data: ConsultingRoom[] }>>('api/go/consulting_rooms', params);
    }

    /** One record for each clinic that knows the patient. */
    getHealthRecords(params: { person_id: GivenId; person_diseases_id?: GivenId }) {
      return this.get<HttpReply<{ data: HealthRecord[] }>>(
        'api/go/health_profiles/health_records',
        params,
      );
    }

    getListVisitRecord(
      params: PageQuery & {
        health_record_id: number;
        person_id: GivenId;
        person_diseases_id?: GivenId;
      },
    ) {
      return this.get<PagedReply<PatientVisitOfRecord>>(
        'api/go/health_profiles/health_records/patient_visit',
        params,
      );
    }

    getDetailHealthRecord(patientVisitId: number) {
      return this.get<HttpReply<PatientVisitDetail>>(
        path`api/go/health_profiles/health_records/patient_visit/${patientVisitId}`,
      );
    }

    /** `cr_id`: consulting rooms joined by ",", empty for all */
    getListPatientVisits(params: PageQuery & { health_record_id: number; cr_id?: string }) {
      return this.get<PagedReply<PatientVisitRow>>('api/go/patient_visits', params);
    }

    postSyncDataHealthRecord(patientVisitId: number) {
      return this.post<HttpReply<unknown>>(
        path`api/go/zeva-hv/sync-raw-health-record-by-pv-id/${patientVisitId}`,
        {},
        undefined,
        false,
      );
    }
  };
