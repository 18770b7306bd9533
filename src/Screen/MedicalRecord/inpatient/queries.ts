/*
 * Loads medical records, their recent files and the names of their patients, and holds the helpers
 * for paged lists that the queries of orders use too. A single record has one query definition,
 * shared by the hook and by knownRecord, so both use the same cache entry. The helpers at the end
 * deal with lists that come without a total, and with rows that are shown in groups.
 */
import { type InfiniteData, type QueryClient, useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import { type Page, type Pages, uncountedPage, usePages } from '../../../api/pages';
import type { EmrRecentFile, MedicalRecordListEntry } from '../../../api/records/medicalRecords';
import type { GivenId, Id } from '../../../api/records/values';
import { type ALREADY_READ, useScreenQuery } from '../../../api/useScreenQuery';
import { distinctRows } from '../../../Components/lists/distinctRows';
import { askSecondBackEnd } from '../../../session/secondBackEnd';
import { useWorkspaceId } from '../../../session/useWorkspaceId';

/**
 * The first part of every key of the list. usePatientName searches by it alone and so finds the
 * lists of all workspaces and keywords in the cache.
 */
const RECORDS = 'medical_records';

/** The medical records of the current workspace, the newest first */
export const useRecords = (keyword: string) => {
  const clinic_id = useWorkspaceId();
  return usePages({
    queryKey: [RECORDS, clinic_id, keyword],
    load: (page_num) =>
      backEnd().getListEMR({
        clinic_id,
        keyword,
        page_num,
        page_size: 15,
        sort_by: 'created_at',
        order: 'desc',
      }),
  });
};

const loadRecord = async (id: GivenId) => {
  const record = await backEnd().getMedicalRecord(Number(id));
  // An empty answer becomes an error, so that the query fails instead of holding a record that is
  // null.
  if (!record) throw new Error('No such record');
  return record;
};

/**
 * The id is turned into text for the key: 12 and "12" share one cache entry.
 */
const recordQuery = (id: GivenId) => ({
  queryKey: ['medical_record', String(id)],
  queryFn: () => loadRecord(id),
});

export const useRecord = (id: GivenId, options?: typeof ALREADY_READ) =>
  useScreenQuery({ ...recordQuery(id), ...options });

/** Whose record it is, as the list says it while the record itself can't be read. */
export const usePatientName = (id: GivenId) => {
  const cache = useQueryClient();
  const { data: record } = useRecord(id);
  if (record) return record.person?.name;
  // Reads only what is cached already and requests no list. If no loaded page has the record, the
  // name is undefined.
  return cache
    .getQueriesData<InfiniteData<Page<MedicalRecordListEntry>>>({ queryKey: [RECORDS] })
    .flatMap(([, list]) => list?.pages ?? [])
    .flatMap(({ rows }) => rows)
    .find((listed) => String(listed.id) === String(id))?.persons_infor?.name;
};

/** For requests that need more of a record than its id. */
export const knownRecord = (cache: QueryClient, id: GivenId) =>
  cache.ensureQueryData(recordQuery(id));

export const useRecentFiles = (id: GivenId) =>
  useScreenQuery({
    queryKey: ['medical_record_files', String(id)],
    queryFn: async () => {
      const body = { emr_id: Number(id), select_top: 4 };
      const { data } = await askSecondBackEnd<{ data?: EmrRecentFile[] | null }>(
        '/api/go/getemrrecentfiles',
        body,
      );
      return data ?? [];
    },
  });

const PAGE_SIZE = 20;

/**
 * Here sort names the field and sort_by the direction, unlike in the request for records above,
 * where sort_by names the field.
 */
export const newestDaysFirst = (page: number) => ({
  sort: 'date',
  sort_by: 'desc' as const,
  page,
  limit: PAGE_SIZE,
});

/**
 * Without a total, a full page is the only hint of a further one. Of 45 rows, pages 1 and 2 bring
 * 20 each and pass true, page 3 brings 5 and passes false. For null the length is undefined, which
 * also gives false.
 */
export const pageOfPlainList = <Row>(data: Row[] | null, page: number) =>
  uncountedPage(data, page, data?.length === PAGE_SIZE);

/** A list whose rows are shown in groups. */
export const groupedPages = <Row extends { id: Id }, Group>(
  pages: Pages<Row>,
  groupsOf: (rows: readonly Row[]) => Group[],
) => {
  // Repeated rows are dropped before grouping, as afterwards they would be hidden inside the
  // groups. While nothing is loaded, rows stays undefined and doesn't become an empty list.
  const rows = pages.rows && groupsOf(distinctRows(pages.rows, ({ id }) => String(id)));
  // Only rows is replaced. The cast hides that data still holds the single rows, so read the
  // groups from rows.
  return { ...pages, rows } as unknown as Pages<Group>;
};
