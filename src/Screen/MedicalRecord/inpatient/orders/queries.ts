import { backEnd } from '../../../../api/backEnd';
import { allRows, type Pages, rowsOf, usePages } from '../../../../api/pages';
import type {
  EmrIndication,
  ExaminationResultValue,
  IndicationDocument,
  LisIndicationResult,
} from '../../../../api/records/medicalRecords';
import type { GivenId, Id } from '../../../../api/records/values';
import { reload } from '../../../../api/reload';
import { READ_OFTEN, useScreenQuery } from '../../../../api/useScreenQuery';
import { attempt } from '../../../../session/attempt';
import { OF_HOSPITAL, useHospitalQuery, useIsLinked } from '../../useHospitalQuery';
import { newestDaysFirst, pageOfPlainList } from '../queries';
import { idsOf, type OrderKind, orderKinds } from './records';

const isLate = ({ status, result }: EmrIndication) => Number(status) === 1 && !result;

export const useMedicalOrders = (recordId: GivenId, kind: OrderKind) => {
  const { type } = orderKinds[kind];
  const pages = usePages({
    queryKey: ['medical_orders', kind, String(recordId)],
    load: async (page) =>
      pageOfPlainList(
        await backEnd().getIndications(Number(recordId), { ...newestDaysFirst(page), type }),
        page,
      ),
  });
  useLateResults(recordId, kind === 'imaging' ? pages : undefined);
  return pages;
};

/**
 * For orders that are done but lack their result: has the back end fetch it from the hospital, for
 * each loaded page and again as long as one is missing, and then reloads the list, which is shown
 * meanwhile.
 */
const useLateResults = (recordId: GivenId, pages: Pages<EmrIndication> | undefined) => {
  const isLinked = useIsLinked();
  const late = (pages?.rows ?? []).filter(isLate);
  useScreenQuery({
    ...READ_OFTEN,
    queryKey: ['medical_late_results', String(recordId), pages?.data?.pages.length],
    queryFn: () =>
      attempt('Late imaging results', async () => {
        await backEnd().syncCoreIndicationListIds({ emr_indication_ids: idsOf(late) });
        // While the next page is loading, leave it: this runs again when it has come.
        await pages?.refetch({ cancelRefetch: false });
      }).then(() => true),
    // With initial data, the page doesn't count this as loading.
    initialData: false,
    enabled: !!isLinked && late.length > 0,
  });
};

/** A record's sheets of results. */
export const useResultSheets = (recordId: GivenId, kind: OrderKind) =>
  useScreenQuery({
    queryKey: ['medical_result_sheets', kind, String(recordId)],
    queryFn: () =>
      allRows((page_num) =>
        backEnd().getListResultCDHA({
          medical_record_id: Number(recordId),
          type: orderKinds[kind].type,
          page_num,
          page_size: 30,
        }),
      ),
    meta: OF_HOSPITAL,
  });

/** The laboratory may know nothing of an order. */
const valuesOf = (result: Pick<LisIndicationResult, 'Data'> | null): ExaminationResultValue[] =>
  (result?.Data ?? []).flatMap(({ examination_result_values: values }) =>
    Array.isArray(values) ? (values as unknown[]).flat(9) : [],
  ) as ExaminationResultValue[];

/**
 * The laboratory's values by order. When an order is added to the day, the earlier values stay on
 * the screen until the new answer.
 */
export const useDayValues = (recordId: GivenId, day: string, orderIds: Id[]) => {
  const former = ['medical_day_values', String(recordId), day];
  return useHospitalQuery({
    queryKey: [...former, orderIds],
    former,
    fetchAnew: () => backEnd().syncCoreIndicationListIds({ emr_indication_ids: orderIds }),
    read: async () => {
      const results = rowsOf(await backEnd().getListIndicationIds({ ids: orderIds.join(',') }));
      return new Map(results.map((result) => [Number(result.id), valuesOf(result)]));
    },
    isMissing: (values) => orderIds.some((id) => !values.get(id)?.length),
  });
};

const documentsOf = async ({ result }: EmrIndication): Promise<IndicationDocument[]> =>
  result?.id ? ((await backEnd().getIndicationsDocuments(result.id))?.documents ?? []) : [];

const documentsKey = (orderId: Id) => ['medical_order_documents', orderId];

/** Loads an order, which also marks it as read. */
export const useMedicalOrder = (id: Id) => {
  return useHospitalQuery({
    queryKey: ['medical_order', id],
    fetchAnew: async () => {
      await backEnd().syncCoreIndication(id);
      // Those of a result that was known already are on the screen: there may be more now.
      void reload(documentsKey(id));
    },
    read: () => backEnd().putReadIndication(id),
    isMissing: ({ result }) => !result,
  });
};

export const useOrderDocuments = (order: EmrIndication) =>
  useScreenQuery({
    queryKey: [...documentsKey(order.id), order.result?.id],
    queryFn: () => documentsOf(order),
    meta: OF_HOSPITAL,
  });

/** An order's values as the list has them, and when they were loaded */
export type ListedValues = { values?: ExaminationResultValue[]; readAt: number };

/**
 * `isReady`: the back end has already fetched the order from the hospital. Until then, those values are
 * shown that were loaded last, with the list or when the order was last opened.
 */
export const useOrderValues = (id: Id, isReady: boolean, inList?: ListedValues) => {
  const query = useScreenQuery({
    queryKey: ['medical_order_values', id],
    queryFn: async () => valuesOf(await backEnd().getListResultIndication(id)),
    meta: OF_HOSPITAL,
    enabled: isReady,
  });
  const { data, dataUpdatedAt, error, isFetching, refetch } = query;
  const isOlder = !!inList?.values?.length && inList.readAt > dataUpdatedAt;
  return { data: isOlder ? inList.values : (data ?? inList?.values), error, isFetching, refetch };
};
