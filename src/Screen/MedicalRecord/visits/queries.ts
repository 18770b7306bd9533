import { backEnd, openAnswer } from '../../../api/backEnd';
import { rowsOf, usePages } from '../../../api/pages';
import type { PatientVisitOfRecord, PatientVisitRow } from '../../../api/records/medicalRecords';
import type { Id } from '../../../api/records/values';
import { request } from '../../../api/request';
import { READ_ONCE, useScreenQuery } from '../../../api/useScreenQuery';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { toServerTime } from '../../../utils/dates';
import { isFoundIn } from '../../../utils/isNamed';
import type { MedicalRecordParams } from '../routes';
import { useHospitalQuery } from '../useHospitalQuery';
import { type Span, visitOf } from './records';
import { useChosenRooms } from './useChosenRooms';

/** A patient's records, one from each clinic that knows him and is called so */
export const useHealthRecords = (
  {
    carePlan,
    person_diseases_id = carePlan?.id,
    person_id = carePlan?.person_id,
  }: MedicalRecordParams['HealthRecords'],
  clinic: string,
) => {
  const records = usePages({
    queryKey: ['health_records', String(person_diseases_id), String(person_id)],
    load: async () => {
      // A quick tap opens the screen before the plan has told whose it is.
      const patient =
        person_id ?? (await backEnd().getCarePlanDetail(person_diseases_id ?? '')).person_id;
      return backEnd().getHealthRecords({ person_id: patient, person_diseases_id });
    },
  });
  const rows = records.rows?.filter(({ workspace }) => isFoundIn(workspace?.name ?? '', clinic));
  return { ...records, rows };
};

/** The newest first */
export const useVisits = ({ item, type }: MedicalRecordParams['DetailHealthRecord']) => {
  const { item: record, person_diseases_id, person_id = record.person_id } = item;
  const { ids: cr_id } = useChosenRooms();
  const isOfClinic = type === 'all_skb';
  return usePages({
    queryKey: ['health_record_visits', record.id, isOfClinic ? { cr_id } : { person_id }],
    load: async (page_num) => {
      const query = { page_num, page_size: 10, health_record_id: record.id };
      const { data, page } = isOfClinic
        ? await backEnd().getListPatientVisits({ ...query, cr_id })
        : await backEnd().getListVisitRecord({ ...query, person_id, person_diseases_id });
      const listed: (PatientVisitOfRecord | PatientVisitRow)[] = data ?? [];
      return { data: listed.map(visitOf), page };
    },
    enabled: !isOfClinic || cr_id !== undefined,
  });
};

/**
 * The findings come beside `data`, not in it. A refusal under HTTP 200 or an answer without a body is a
 * failure: shown, it would look like a visit without findings.
 */
const loadVisit = async (id: Id) => {
  const reply = await request().getDetailHealthRecord(id);
  if (!openAnswer(reply)) throw new Error('No such visit');
  return reply.data;
};

/** As the hospital has it now; what it had before isn't kept. */
export const useVisit = (id: Id) =>
  useHospitalQuery({
    queryKey: ['health_record_visit', id],
    fetchAnew: () => backEnd().postSyncDataHealthRecord(id),
    read: () => loadVisit(id),
    isAlwaysLinked: true,
    gcTime: 0,
  });

export const useRoomsToFilter = () => {
  const ws_id = useWorkspaceId();
  return useScreenQuery({
    ...READ_ONCE,
    queryKey: ['consulting_rooms', ws_id],
    queryFn: async () => rowsOf(await backEnd().getListCRFilter({ ws_id, limit: 10_000 })),
  });
};

/** The records of the clinic's patients who were there in this span. */
export const useResults = (keyword: string, { from, to }: Span) => {
  const clinic_id = useWorkspaceId();
  const { ids: cr_id } = useChosenRooms();
  const span = { from: toServerTime(from), to: toServerTime(to) };
  const filter = { keyword, clinic_id, cr_id, ...span };
  return usePages({
    queryKey: ['health_record_results', filter],
    load: (page_num) =>
      backEnd().getHealthRecordList({
        page_num,
        page_size: 15,
        sort_by: 'created_at',
        order: 'desc',
        ...filter,
      }),
    enabled: cr_id !== undefined,
  });
};
