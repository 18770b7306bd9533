/*
 * Shows one record's imaging orders in two layouts fed by the same query. The full layout groups
 * them by time into folding sections with the details of each order, below the result sheets; the
 * other shows a card for each order. Tapping a card stores its order in `chosen`, which opens a
 * sheet with the same details component. The record id from the route leads to the patient's name,
 * the orders and the result sheets.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { EmrIndication } from '../../../../api/records/medicalRecords';
import { Card } from '../../../../Components/frame/Card';
import { ScreenFrame } from '../../../../Components/frame/ScreenFrame';
import { PagedList } from '../../../../Components/lists/PagedList';
import { StatusPill } from '../../../../Components/texts/StatusPill';
import { textStyles } from '../../../../Components/texts/textStyles';
import { AddEventAmplitude } from '../../../../session/analyticsEvents';
import { Colors } from '../../../../utils/colors';
import { FoldingSection, useSections } from '../../parts/FoldingSection';
import { LabelledRow } from '../../parts/LabelledRow';
import { wordsOf } from '../../records';
import type { MedicalRecordParams } from '../../routes';
import { useHospitalRefresh } from '../../useHospitalQuery';
import { FullOrList } from '../parts/FullOrList';
import { RecordSheet } from '../parts/RecordSheet';
import { groupedPages, usePatientName } from '../queries';
import { OrderDetails } from './OrderDetails';
import { useMedicalOrders, useResultSheets } from './queries';
import { ResultSheets } from './ResultSheets';
import { orderKinds, orderStatus, ordersByTime, timeText } from './records';

/**
 * Both events of this screen are sent under this name, so the opening of the list and of a detail
 * stay together.
 */
const EVENT_SCREEN = 'TabChanDoanHinhAnh';
/**
 * Serves as the heading of the screen and of the sheet, and as the name of an order that has none.
 */
const { title } = orderKinds.imaging;

/** A record's imaging: in full by the time of the order, or as a list. */
export default function ImagingScreen() {
  const { id } = useRoute<RouteProp<MedicalRecordParams, 'TabImageAnalyst'>>().params;
  const patient = usePatientName(id);
  // Read here rather than inside a layout, so both layouts draw on one query. groupedPages only
  // reshapes it for the full one.
  const orders = useMedicalOrders(id, 'imaging');
  const sheets = useResultSheets(id, 'imaging');
  const refresh = useHospitalRefresh();
  const sections = useSections({ isFirstOpen: true });
  // Undefined means that the sheet is closed. It keeps the order as it was when tapped;
  // OrderDetails reads the newer state by itself.
  const [chosen, setChosen] = useState<EmrIndication>();

  // The empty dependency list counts the view once per mounting, not at each render.
  useEffect(() => AddEventAmplitude('View List KQ Chẩn Đoán Hình Ảnh', EVENT_SCREEN), []);

  // Logs at each tap, so opening the same order twice counts as two views.
  const choose = (order: EmrIndication) => {
    AddEventAmplitude('View Detail KQ Chan Doan Hinh Anh', EVENT_SCREEN);
    setChosen(order);
  };

  // Both layouts are passed as functions, which leaves it to FullOrList when to build them. A
  // group's title is its list key and also the key of its folding state, so titles have to differ
  // within the list. In the sheet, the key by order id gives each order a fresh OrderDetails;
  // without it, the remembered "no result" state of one order could carry over to the next. With
  // nothing chosen the details are unmounted.
  return (
    <ScreenFrame>
      <FullOrList
        title={title}
        patient={patient}
        full={() => (
          <PagedList
            pages={groupedPages(orders, ordersByTime)}
            keyOf={(group) => group.title}
            header={<ResultSheets query={sheets} patient={patient} hasFailed={orders.isError} />}
            onRefresh={refresh}
            renderRow={(group, index) => (
              <FoldingSection title={group.title} {...sections(group.title, index)}>
                {group.orders.map((order) => (
                  <View key={order.id} style={styles.order}>
                    <OrderDetails order={order} kind="imaging" patient={patient} />
                  </View>
                ))}
              </FoldingSection>
            )}
            contentStyle={styles.list}
          />
        )}
        list={() => (
          <PagedList
            pages={orders}
            renderRow={(order) => <OrderCard order={order} onPress={() => choose(order)} />}
            contentStyle={styles.list}
          />
        )}
      />
      <RecordSheet
        title={title}
        patient={patient}
        visible={!!chosen}
        onClose={() => setChosen(undefined)}
      >
        {chosen ? (
          <OrderDetails key={chosen.id} order={chosen} kind="imaging" patient={patient} />
        ) : null}
      </RecordSheet>
    </ScreenFrame>
  );
}

/**
 * Parts that the order lacks drop out: a missing name gives way to the title, a missing status
 * leaves no pill. The filter removes an empty time or department before joining, so an order with
 * only a time shows that time without a stray bullet.
 */
const OrderCard = ({ order, onPress }: { order: EmrIndication; onPress: () => void }) => {
  const status = orderStatus(order);
  const time = timeText(order.date);
  return (
    <Card onPress={onPress} style={styles.card}>
      <View style={styles.top}>
        <Text numberOfLines={5} style={[textStyles.heading, styles.name]}>
          {wordsOf(order.name) || title}
        </Text>
        {status ? <StatusPill {...status} /> : null}
      </View>
      <Text style={textStyles.quiet}>
        {[time, order.indicator_w_s?.name].filter(Boolean).join(' • ')}
      </Text>
      <LabelledRow title="Bác sĩ chỉ định" value={order.indicator?.name} />
      <LabelledRow title="Người thực hiện" value={order.result?.performer?.name} />
    </Card>
  );
};

/**
 * The name takes the width that the status pill leaves over, so a long one wraps beside the pill
 * instead of pushing it out.
 */
const styles = StyleSheet.create({
  list: { padding: 16 },
  order: { borderBottomColor: Colors.gray_300, borderBottomWidth: 1, gap: 12, paddingBottom: 16 },
  card: { gap: 6, marginBottom: 12 },
  top: { alignItems: 'flex-start', flexDirection: 'row', gap: 8 },
  name: { flex: 1 },
});
