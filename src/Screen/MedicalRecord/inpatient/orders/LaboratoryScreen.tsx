/*
 * Lists one record's laboratory tests by day, each with its values, and opens a single test in a
 * sheet. The orders are grouped into days; each rendered day then reads the values of its orders
 * in one query and matches them by order id. A tap passes the order together with the values on
 * screen up to the page, which hands both to the details, so the sheet has something to show
 * before its own requests end.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { EmrIndication } from '../../../../api/records/medicalRecords';
import type { GivenId } from '../../../../api/records/values';
import { useSettled } from '../../../../api/useSettled';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { ScreenFrame } from '../../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../../Components/lists/PagedList';
import { textStyles } from '../../../../Components/texts/textStyles';
import { AddEventAmplitude } from '../../../../session/analyticsEvents';
import { Colors } from '../../../../utils/colors';
import { FoldingSection, useSections } from '../../parts/FoldingSection';
import { FromHospital } from '../../parts/FromHospital';
import { ResultHead, ResultRows } from '../../parts/ResultRows';
import { wordsOf } from '../../records';
import type { MedicalRecordParams } from '../../routes';
import { useHospitalRefresh } from '../../useHospitalQuery';
import { RecordSheet } from '../parts/RecordSheet';
import { WhenSettled } from '../parts/WhenSettled';
import { groupedPages, usePatientName } from '../queries';
import { OrderDetails } from './OrderDetails';
import { type ListedValues, useDayValues, useMedicalOrders, useResultSheets } from './queries';
import { ResultSheets } from './ResultSheets';
import { idsOf, orderKinds, ordersByDay } from './records';

/** A record's laboratory tests by the day of their order. */
export default function LaboratoryScreen() {
  const { id } = useRoute<RouteProp<MedicalRecordParams, 'TabCLS'>>().params;
  const patient = usePatientName(id);
  // The title of a group is the day. It serves as list key, as key of the folding state and as
  // part of the values query, so it must be unique in the list.
  const days = groupedPages(useMedicalOrders(id, 'laboratory'), ordersByDay);
  const sheets = useResultSheets(id, 'laboratory');
  const sections = useSections({ isFirstOpen: true });
  // Keeps the order and its listed values as they were at the tap; undefined closes the sheet.
  const [chosen, setChosen] = useState<Test>();

  useEffect(() => AddEventAmplitude('View List KQ Xét Nghiệm', 'TabCLS'), []);

  const choose = (test: Test) => {
    AddEventAmplitude('View Detail KQ Xét Nghiệm', 'TabCls');
    setChosen(test);
  };

  // useHospitalRefresh is a hook called within the JSX. That works because this return is reached
  // at every render; it must not move into renderRow or behind a condition. Spreading `chosen`
  // passes both `order` and `inList`, and the key by order id stops one test's remembered state
  // from carrying over to another.
  return (
    <ScreenFrame>
      <HeaderCustom showBack title="Xét nghiệm/ CLS" subTitle={patient} />
      <WhenSettled>
        <PagedList
          pages={days}
          keyOf={({ title }) => title}
          header={<ResultSheets query={sheets} patient={patient} hasFailed={days.isError} />}
          renderRow={({ title, orders }, index) => (
            <FoldingSection title={title} {...sections(title, index)}>
              <DayOfTests recordId={id} day={title} orders={orders} onChoose={choose} />
            </FoldingSection>
          )}
          onRefresh={useHospitalRefresh()}
          contentStyle={styles.list}
        />
      </WhenSettled>
      <RecordSheet
        title={orderKinds.laboratory.title}
        patient={patient}
        visible={!!chosen}
        onClose={() => setChosen(undefined)}
      >
        {chosen ? (
          <OrderDetails key={chosen.order.id} {...chosen} kind="laboratory" patient={patient} />
        ) : null}
      </RecordSheet>
    </ScreenFrame>
  );
}

/**
 * In milliseconds: by then the back end has told the values that it knows. The page opens later, or the
 * first day would still grow.
 */
const PATIENCE = 3000;

/**
 * `inList` carries the time of reading next to the values, so the details receive both together.
 */
type Test = { order: EmrIndication; inList: ListedValues };

type DayProps = {
  recordId: GivenId;
  day: string;
  orders: EmrIndication[];
  onChoose: (test: Test) => void;
};

/**
 * One query covers the whole day instead of one for each test. Its ids follow from the orders, so
 * a test added to the day changes what is asked for.
 */
const DayOfTests = ({ recordId, day, orders, onChoose }: DayProps) => {
  const query = useDayValues(recordId, day, idsOf(orders));
  // Used only for its notes on the state of the query. Its child renders nothing, because the
  // table below is drawn whether or not there are values.
  const state = <FromHospital query={query}>{() => null}</FromHospital>;
  // Wait for the values, which would push the tests apart; the laboratory may be silent, though.
  const isSettled = useSettled(PATIENCE);
  // Must stay below the hooks, which have to run at every render. A silent laboratory shows only
  // the state at 2000 ms; after 3000 ms the names appear without values. Values already known, or
  // a request that has ended in failure, skip the wait.
  if (!query.data && query.isFetching && !isSettled) return state;
  const { data, readAt } = query;
  // Number() lets the ids "5" and 5 find the same entry. An order without an entry keeps
  // undefined, so the details can tell "not known" from an empty list; the table shows no rows for
  // either.
  const tests = orders.map((order) => ({
    order,
    inList: { values: data?.get(Number(order.id)), readAt },
  }));
  return (
    <>
      {state}
      <View role="table">
        <ResultHead />
        {tests.map((test) => (
          <View key={test.order.id}>
            <Touchable onPress={() => onChoose(test)} style={styles.test}>
              <View style={styles.marker} />
              <Text style={[textStyles.strong, styles.name]}>{wordsOf(test.order.name)}</Text>
            </Touchable>
            <ResultRows values={test.inList.values ?? []} />
          </View>
        ))}
      </View>
    </>
  );
};

/**
 * The minimum height keeps a test with a short name easy to tap.
 */
const styles = StyleSheet.create({
  list: { padding: 16 },
  test: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 44 },
  marker: { backgroundColor: Colors.blue_primary, height: 8, width: 8 },
  name: { color: Colors.blue_primary, flex: 1 },
});
