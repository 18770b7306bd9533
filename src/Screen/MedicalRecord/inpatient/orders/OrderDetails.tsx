/*
 * Shows one order with its form, conclusion, documents and values, for imaging as well as
 * laboratory. It starts from the order that the list had and merges in what its own query brings.
 * Laboratory values follow once that query has come to rest, with the list's values to go by until
 * then. The statement that there is no result depends on both queries, and it is held steady
 * during a reload so that the layout doesn't jump.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { EmrIndication, ExaminationResultValue } from '../../../../api/records/medicalRecords';
import { Loaded } from '../../../../Components/lists/Loaded';
import { BelowNote } from '../../../../Components/lists/NotRefreshed';
import { StatusPill } from '../../../../Components/texts/StatusPill';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { getFileName } from '../../../../utils/files/fileTypes';
import { HospitalState } from '../../parts/FromHospital';
import { IconRow } from '../../parts/IconRow';
import { LabelledRow } from '../../parts/LabelledRow';
import { ResultHead, ResultRows } from '../../parts/ResultRows';
import { wordsOf } from '../../records';
import { useHospitalRefresh } from '../../useHospitalQuery';
import { OrderDocuments, pictureOf } from './OrderDocuments';
import { FORM, openForm } from './openForm';
import { type ListedValues, useMedicalOrder, useOrderDocuments, useOrderValues } from './queries';
import {
  hasResult,
  isWaiting,
  type OrderKind,
  orderKinds,
  orderStatus,
  timeText,
  withNews,
} from './records';

/**
 * `patient` may be undefined, as the name can still be unknown when an order is opened.
 */
type ResultProps = { order: EmrIndication; kind: OrderKind; patient: string | undefined };

/**
 * The laboratory list passes `inList`; imaging has no such values and leaves it out.
 */
type Props = ResultProps & { inList?: ListedValues };

/** An order and what came of it: first as the list has it, then as the hospital has it now. */
export const OrderDetails = ({ order: listed, kind, patient, inList }: Props) => {
  const read = useMedicalOrder(listed.id);
  // Stays true while data is being fetched again, unlike isCurrent below, which also needs the
  // fetching to have ended.
  const isAnswered = !!read.data && !read.error;
  const isCurrent = isAnswered && !read.isFetching;
  // A cached order may contain less than the one from the list.
  const order = isCurrent || read.data?.result ? withNews(listed, read.data) : listed;
  // Taken from the merged order, so a status that has changed since the list was read shows here.
  const status = orderStatus(order);
  // The order is read first: the second argument stays false until that has ended, and for imaging
  // altogether.
  const values = useOrderValues(order.id, kind === 'laboratory' && !read.isFetching, inList);
  // Replaces the query's own refetch in the note below, so that reloading goes through the shared
  // refresh and not this one order alone.
  const refresh = useHospitalRefresh();
  // Imaging has no values to wait for. For a laboratory order only an empty list without an error
  // counts; values not yet read are undefined, and undefined is not 0.
  const hasNoValues = kind === 'imaging' || (values.data?.length === 0 && !values.error);
  const isFetching = read.isFetching || values.isFetching;
  // While reloading, keep saying that there is no result, or everything below would move up and
  // down.
  const [wasEmpty, setEmpty] = useState(isAnswered && hasNoValues);
  // A reopened order whose cached answer was empty starts with true and stays so while fetching.
  // If a value then arrives, this turns false and the message goes. At a first opening nothing is
  // cached, so it stays false until both queries are done.
  const isEmpty = isFetching ? wasEmpty : isAnswered && hasNoValues;
  // Setting state during render makes React render again at once. The comparison is needed: in
  // that next render both are equal, which ends the loop.
  if (isEmpty !== wasEmpty) setEmpty(isEmpty);
  // The values part appears as soon as there is data, or for a laboratory order once its own read
  // is over, so that loading and failure show too. The last condition asks hasResult as well,
  // because an order can have a written result and no values.
  return (
    <>
      <Text selectable style={textStyles.heading}>
        {wordsOf(order.name) || orderKinds[kind].title}
      </Text>
      <HospitalState query={{ ...read, isFetching, refetch: refresh }} />
      {status ? (
        <LabelledRow title="Trạng thái">
          <StatusPill {...status} />
        </LabelledRow>
      ) : null}
      <LabelledRow title="Ngày chỉ định" value={timeText(order.date)} />
      <LabelledRow title="Bs chỉ định" value={order.indicator?.name} />
      <LabelledRow title="Khoa" value={order.indicator_w_s?.name} />
      {order.pdf_url ? <OrderForm url={order.pdf_url} kind={kind} patient={patient} /> : null}
      <BelowNote isOld={!!read.error}>
        {hasResult(order) ? <OrderResult order={order} kind={kind} patient={patient} /> : null}
        {values.data || (kind === 'laboratory' && !read.isFetching) ? (
          <Loaded isPart query={values}>
            {(rows) => (rows.length > 0 ? <OrderValues rows={rows} /> : null)}
          </Loaded>
        ) : null}
      </BelowNote>
      {isEmpty && !hasResult(order) ? <NoResult order={order} /> : null}
    </>
  );
};

type FormProps = Omit<ResultProps, 'order'> & { url: string };

/**
 * Cuts the address at the first "?" or "#" to get a readable name: "form.pdf?v=2" becomes
 * "form.pdf". Only the name is cut; the form is opened with the full address.
 */
const OrderForm = ({ url, kind, patient }: FormProps) => {
  const screen = useOwnScreen();
  return (
    <View>
      <Text style={textStyles.strong}>{FORM}:</Text>
      <IconRow
        isLink
        icon={pictureOf(url)}
        title={getFileName(url.replace(/[?#].*/, '')) || FORM}
        onPress={() => openForm(screen, url, kind, patient)}
      />
    </View>
  );
};

/**
 * Rendered only for an order that has a result, so documents aren't asked for otherwise. The
 * conclusion stands outside Loaded and shows while the documents are still on their way.
 */
const OrderResult = ({ order, kind, patient }: ResultProps) => {
  const documents = useOrderDocuments(order);
  return (
    <>
      <LabelledRow isHtml title="Kết luận" value={order.result?.conclusion} />
      <Loaded isPart query={documents}>
        {(files) => <OrderDocuments documents={files} kind={kind} patient={patient} />}
      </Loaded>
    </>
  );
};

/**
 * The caller leaves out empty lists, so the table's head never stands without rows.
 */
const OrderValues = ({ rows }: { rows: ExaminationResultValue[] }) => (
  <View role="table">
    <ResultHead />
    <ResultRows values={rows} />
  </View>
);

/** Only for when all requests have been answered: before that, it may not be true. */
const NoResult = ({ order }: { order: EmrIndication }) => {
  const t = useText();
  return (
    <View style={styles.empty}>
      <Image source={Images.illustration_empty} style={styles.picture} />
      <Text style={textStyles.text}>
        {isWaiting(order) ? 'Chưa có kết quả' : t('health_record.noResult')}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 8, padding: 16 },
  picture: { height: 120, resizeMode: 'contain', width: 160 },
});
