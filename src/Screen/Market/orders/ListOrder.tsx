/*
 * Lists the doctor's orders, narrowed by a keyword, a state and a range of days. The three are
 * kept as state here and handed together to `useShopOrders`, so a change to one of them asks for
 * another list. The range is worked out on each render from today and from what was picked.
 * `Range` and `Count` scroll along as the list's header and hold no state of their own.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { EcomOrderStatus } from '../../../api/records/market';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { ScrollTabs } from '../../../Components/headers/ScrollTabs';
import { PagedList } from '../../../Components/lists/PagedList';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { pluralOf } from '../../../utils/counts';
import { FontPicker } from '../../../utils/FontPicker';
import { useHospitalToday } from '../../../utils/useHospitalToday';
import { DayPicker } from './parts/DayPicker';
import { OrderItem } from './parts/OrderItem';
import { useShopOrders } from './queries';
import { type DayRange, firstRange, orderStates } from './records';

/** The doctor's orders at this supplier, one state at a time. */
export default function ListOrder() {
  const t = useText();
  const [keyword, setKeyword] = useState('');
  const [status, setStatus] = useState<EcomOrderStatus>(1);
  const today = useHospitalToday();
  // Holds just the ends that were picked, not the range shown. Storing the whole range from the
  // start would freeze it at the day on which the screen was opened.
  const [picked, setPicked] = useState<Partial<DayRange>>();
  // Picked ends win over those worked out from today. With the start picked as 26 February, the
  // end goes from 5 to 6 March at midnight while the start stays. Picking an end stores the whole
  // range, so from then on both ends stand still.
  const range = { ...firstRange(today), ...picked };
  const orders = useShopOrders({ ...range, keyword, status });

  // The state becomes the tab's id, so `onChange` can pass it straight to `setStatus`.
  const tabs = orderStates.map(({ status: id, label }) => ({ id, title: t(label) }));

  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        showSearch
        showBorder={false}
        title={t('Market.order.list')}
        onTextChange={setKeyword}
      />
      <ScrollTabs tabs={tabs} current={status} onChange={setStatus} />
      <View style={styles.ground}>
        <PagedList
          pages={orders}
          contentStyle={styles.rows}
          header={
            <>
              <Range
                range={range}
                // Until another end is picked, it goes on to each new day.
                onPickStart={(start) => setPicked({ ...picked, start })}
                onPickEnd={(end) => setPicked({ ...range, end })}
              />
              {orders.rows?.length ? <Count total={orders.total ?? orders.rows.length} /> : null}
            </>
          }
          renderRow={(order) => <OrderItem item={order} />}
        />
      </View>
    </ScreenFrame>
  );
}

/**
 * Reports the two ends separately, because the screen stores different things for them.
 */
type RangeProps = {
  range: DayRange;
  onPickStart: (day: Date) => void;
  onPickEnd: (day: Date) => void;
};

/**
 * Each picker is bounded by the other's value, so a start after the end, or an end before the
 * start, is outside the limits it is given.
 */
const Range = ({ range, onPickStart, onPickEnd }: RangeProps) => {
  const t = useText();
  return (
    <View style={styles.range}>
      <TranslatedText tx="Market.order.orderTime" style={textStyles.text} />
      <View style={styles.days}>
        <DayPicker
          title={t('Market.order.selectEntryDate')}
          value={range.start}
          maximumDate={range.end}
          onChange={onPickStart}
        />
        <TranslatedText tx="common.to" style={textStyles.text} />
        <DayPicker
          title={t('Market.order.selectDateOut')}
          value={range.end}
          minimumDate={range.start}
          onChange={onPickEnd}
        />
      </View>
    </View>
  );
};

/**
 * Shown once at least one order is loaded. The total falls back on the number of rows loaded so
 * far if the answer has none. The explicit space is needed because JSX drops the line break after
 * the number.
 */
const Count = ({ total }: { total: number }) => {
  const t = useText();
  return (
    <Text style={[textStyles.text, styles.count]}>
      {t('Market.order.have')} <Text style={styles.number}>{total}</Text>{' '}
      {t('Market.order.haveOrder', pluralOf(total))}
    </Text>
  );
};

const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.gray_100, flex: 1 },
  rows: { padding: 16 },
  range: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  days: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  count: { marginTop: 12 },
  number: { color: Colors.blue_5, fontFamily: FontPicker.Inter.bold },
});
