import { Image, StyleSheet, Text, View } from 'react-native';
import type { EmrIndication } from '../../../../api/records/medicalRecords';
import { Loaded } from '../../../../Components/lists/Loaded';
import { StatusPill } from '../../../../Components/texts/StatusPill';
import { Images } from '../../../../Image/Images';
import { getFileName } from '../../../../utils/files/fileTypes';
import { IconRow } from '../parts/IconRow';
import { LabelledRow } from '../parts/LabelledRow';
import { textStyles } from '../parts/textStyles';
import { writtenTime } from '../records';
import { OrderDocuments, pictureOf } from './OrderDocuments';
import { openPaper } from './openPaper';
import { useOrder, useOrderDocuments, useOrderValues } from './queries';
import { ResultHead, ResultRows } from './ResultRows';
import { type OrderKind, orderStatus } from './records';

type Props = { order: EmrIndication; kind: OrderKind };

/** An order and what came of it: first as the list has it, then as the hospital has it now. */
export const OrderDetails = ({ order: listed, kind }: Props) => {
  const read = useOrder(listed.id);
  const order = read.data ?? listed;
  return (
    <>
      <Text selectable style={textStyles.heading}>
        {order.name || 'Chẩn đoán hình ảnh'}
      </Text>
      <LabelledRow title="Trạng thái">
        <StatusPill {...orderStatus(order)} />
      </LabelledRow>
      <LabelledRow title="Ngày chỉ định" value={writtenTime(order.date, 'HH:mm:ss • DD/MM/YYYY')} />
      <LabelledRow title="Bs chỉ định" value={order.indicator?.name} />
      <LabelledRow title="Khoa" value={order.indicator_w_s?.name} />
      {order.pdf_url ? <OrderForm url={order.pdf_url} /> : null}
      <Loaded isPart query={read}>
        {() => null}
      </Loaded>
      <OrderResult order={order} kind={kind} isCurrent={!!read.data} />
      {kind === 'laboratory' ? <OrderValues order={order} isReady={!read.isFetching} /> : null}
    </>
  );
};

const OrderForm = ({ url }: { url: string }) => (
  <View>
    <Text style={textStyles.label}>Phiếu chỉ định:</Text>
    <IconRow
      isLink
      icon={pictureOf(url)}
      title={getFileName(url.replace(/[?#].*/, '')) || 'Phiếu chỉ định'}
      onPress={() => openPaper(url, 'Phiếu chỉ định')}
    />
  </View>
);

/** That there is no result is said only of an order as it is now. */
const OrderResult = ({ order, kind, isCurrent }: Props & { isCurrent: boolean }) => {
  const { result } = order;
  const documents = useOrderDocuments(order);
  if (!result || Object.keys(result).length === 0)
    return isCurrent ? (
      <View style={styles.empty}>
        <Image source={Images.illustration_empty} style={styles.picture} />
        <Text style={textStyles.value}>Chưa có kết quả</Text>
      </View>
    ) : null;
  return (
    <>
      <LabelledRow isHtml title="Kết luận" value={result.conclusion} />
      <Loaded isPart query={documents}>
        {(files) => <OrderDocuments documents={files} kind={kind} />}
      </Loaded>
    </>
  );
};

const OrderValues = ({ order, isReady }: { order: EmrIndication; isReady: boolean }) => {
  const values = useOrderValues(order.id, isReady);
  if (!order.result) return null;
  return (
    <Loaded isPart query={values}>
      {(rows) =>
        rows.length > 0 ? (
          <View role="table">
            <ResultHead />
            <ResultRows values={rows} />
          </View>
        ) : null
      }
    </Loaded>
  );
};

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 8, padding: 16 },
  picture: { height: 120, resizeMode: 'contain', width: 160 },
});
