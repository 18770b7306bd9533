import type { EmrRecentFile, MedicalRecord } from '../../src/api/records/medicalRecords.ts';
import { currentStayOf } from '../beds/stays.ts';
import { doctorById } from '../doctors/accounts.ts';
import { addressOfStudy, studyCalled } from '../labResults/imaging.ts';
import {
  type Call,
  envelope,
  matches,
  pageOf,
  paginator,
  type Requests,
  refusal,
  withAddresses,
} from '../router.ts';
import { ownClinic } from '../workspaces/workspaces.ts';
import {
  type OrderKind,
  orderOfResult,
  orders,
  ordersOf,
  resultSheets,
  syncOrder,
  viewOfOrder,
} from './orders.ts';
import { recentFiles } from './recentFileSamples.ts';
import { type MedicalRecordRow, medicalRecords, patientOf, recordsOfClinic } from './records.ts';
import './sheetSamples.ts';
import './orderSamples.ts';
import './treatmentSamples.ts';
import { treatmentDaysOf, treatments, viewOfTreatment } from './treatments.ts';
import { visitRequests } from './visits/requests.ts';

/** Every doctor of the workspace may read its patients' records. */
const readable = (call: Call, id?: string | number | null) => {
  const record = medicalRecords.get(id);
  ownClinic(call, record.clinicId);
  return record;
};

const ownOrder = (call: Call, id?: string | number) => {
  const order = orders.get(id);
  readable(call, order.recordId);
  return order;
};

const ownTreatment = (call: Call, id?: string) => {
  const sheet = treatments.get(id);
  readable(call, sheet.recordId);
  return sheet;
};

const nameOfDoctor = (id: number) => ({ name: doctorById(id)?.name ?? '' });

/** The ward knows where a patient lies. */
const placeOf = ({ id }: MedicalRecordRow) => {
  const bed = currentStayOf(id)?.bed;
  return bed && { admission_room: bed.room.number, admission_bed: bed.name };
};

const viewOfRecord = (record: MedicalRecordRow): MedicalRecord => {
  const { name, gender, birthday, phone, identify_card } = patientOf(record);
  return {
    status: record.status,
    ...(record.ref_id && { ref_id: record.ref_id }),
    person: {
      name,
      gender: gender ?? 0,
      birthday: birthday ?? '',
      phone: phone ?? '',
      cmnd: identify_card ?? '',
      insurance_number: `DN4${String(record.personId * 7919).padStart(12, '0')}`,
    },
    main_doctor: nameOfDoctor(record.mainDoctorId),
    treat_doctor: nameOfDoctor(record.treatDoctorId),
    medical_record_master: { ...record.master, ...placeOf(record) },
  };
};

/** A plain list: a page that isn't full was the last one. */
const slice = <Row>(rows: Row[], query: URLSearchParams) => paginator(rows, query, 20).data;

const kindOf = (query: URLSearchParams) => Number(query.get('type')) as OrderKind;

const recordRequests: Requests = {
  'GET api/go/medical_record/workspace': (call) => {
    const { query } = call;
    const found = recordsOfClinic(ownClinic(call, query.get('clinic_id'))).filter((record) => {
      const { name, phone } = patientOf(record);
      return matches(query.get('keyword'), name, phone, record.ref_id);
    });
    const { data, page } = pageOf(found, query, 15);
    const rows = data.map((record) => {
      const { name, birthday } = patientOf(record);
      const { id, status, ref_id, name: medical_record_name } = record;
      return {
        id,
        status,
        ref_id,
        medical_record_name,
        persons_infor: { name, birthday: birthday ?? '' },
      };
    });
    return { data: rows, page };
  },
  'GET api/v1/medical-records/:id/master': (call) =>
    envelope(viewOfRecord(readable(call, call.params.id))),
  'POST second/api/go/getemrrecentfiles': (call) => {
    const record = readable(call, call.body.emr_id);
    const files: EmrRecentFile[] = recentFiles.get(record.id) ?? [];
    return { data: files.slice(0, call.body.select_top) };
  },
};

const orderRequests: Requests = {
  'GET api/doctor/emr/:id/indications': (call) => {
    const { id } = readable(call, call.params.id);
    const rows = ordersOf(id, kindOf(call.query)).map(viewOfOrder);
    return withAddresses(call.request, envelope(slice(rows, call.query)));
  },
  'GET api/go/emr_indication_attachments': (call) => {
    const { id } = readable(call, call.query.get('medical_record_id'));
    const sheets = resultSheets.get(`${id} ${kindOf(call.query)}`) ?? [];
    return withAddresses(call.request, pageOf(sheets, call.query));
  },
  'GET api/go/core/lis/indications_by_ids': (call) => {
    const asked = (call.query.get('ids') ?? '').split(',').filter(Boolean);
    const data = asked
      .map((id) => ownOrder(call, id))
      .flatMap(({ id, values, isLate }) =>
        values && !isLate ? [{ id, Data: [{ examination_result_values: values }] }] : [],
      );
    return { data };
  },
  'GET api/go/core/lis/indications/:id': (call) => {
    const { id, values = [], isLate } = ownOrder(call, call.params.id);
    return { id, Data: [{ examination_result_values: isLate ? [] : values }] };
  },
  'PUT api/doctor/emr/indication/:id/read': (call) => {
    const order = ownOrder(call, call.params.id);
    order.readBy.add(call.account.doctorId);
    return withAddresses(call.request, envelope(viewOfOrder(order)));
  },
  'GET api/doctor/emr/indication/result/:id/show': (call) => {
    const order = orderOfResult(call.params.id ?? '');
    const { result } = ownOrder(call, order?.id);
    const documents = (result?.documents ?? []).map((document) => {
      const study = studyCalled(document.url ?? null);
      return study ? { ...document, url: addressOfStudy(call, study) } : document;
    });
    return withAddresses(call.request, envelope({ documents }));
  },
  'POST api/go/zeva-hv/sync-core-indication-medical-record/:id': (call) => {
    const order = ownOrder(call, call.params.id);
    if (order.isUnreachable) throw refusal(500, { message: 'The hospital does not answer' });
    syncOrder(order);
    return {};
  },
  'POST api/go/zeva-hv/sync-core-indication-medical-record-by-ids': (call) => {
    const asked: number[] = call.body.emr_indication_ids ?? [];
    for (const id of asked) syncOrder(ownOrder(call, id));
    return {};
  },
};

const treatmentRequests: Requests = {
  'GET api/v1/medical-records/:id/emr-treatments-by-date': (call) =>
    envelope(slice(treatmentDaysOf(readable(call, call.params.id).id), call.query)),
  'GET api/go/medical_record/treatment/:id': (call) =>
    viewOfTreatment(ownTreatment(call, call.params.id)),
  'POST api/go/zeva-hv/sync-core-treatment-medical-record': (call) => {
    readable(call, call.body.medical_record_id);
    return {};
  },
  'POST api/v1/emr-treatments/:id': (call) => {
    const sheet = ownTreatment(call, call.params.id);
    sheet.note = String(call.body.note ?? '');
    return envelope(viewOfTreatment(sheet));
  },
};

export const medicalRecordRequests: Requests = {
  ...recordRequests,
  ...orderRequests,
  ...treatmentRequests,
  ...visitRequests,
};
