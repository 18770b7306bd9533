/*
 * Draws one order as a pressable row of a list, leading to its details. State, payment and amount
 * are worked out by the helpers in records, while the first line of the order stands for its
 * contents. The picture and the texts tolerate an order without lines.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { EcomOrder } from '../../../../api/records/market';
import { Card } from '../../../../Components/frame/Card';
import { StatusPill } from '../../../../Components/texts/StatusPill';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { Colors } from '../../../../utils/colors';
import { pluralOf } from '../../../../utils/counts';
import { localTime } from '../../../../utils/dates';
import { moneyText } from '../../../../utils/money';
import { normalize } from '../../../../utils/normalize';
import { TIME_AND_DAY } from '../../../../utils/timeFormats';
import { ProductPicture } from '../../parts/ProductPicture';
import { quantityText } from '../../records';
import { isListedAsPaid, rowAmount, stateOf } from '../records';
import { PaidChip } from './PaidChip';

/** An order in short: when, its first line, and what it costs. */
export const OrderItem = ({ item: order }: { item: EcomOrder }) => {
  // Both params are needed by the detail screen: the id loads the order and the code names it to
  // the payment socket. The route name has to be spelled as in MarketParams.
  const { navigate } = useOwnScreen();
  const t = useText();
  // With no lines the count is 0 and lines[0] is undefined, which FirstLine accepts.
  const lines = order.order_items ?? [];
  // A status that isn't among orderStates gives undefined, and the pill is then left out.
  const state = stateOf(order);
  // The chip uses the looser rule for lists, where a payment_status other than 1 shows as paid,
  // while the detail screen asks for exactly 2. The amount is reckoned from the lines: 2 * 50,000
  // + 1 * 30,000 less a discount of 20,000 shows 110,000.
  return (
    <Card
      onPress={() => navigate('OderDetail', { orderId: order.id, orderCode: order.order_code })}
      style={styles.card}
    >
      <View style={styles.row}>
        <Text style={[styles.text, styles.wide]}>
          {localTime(order.created_at).format(TIME_AND_DAY)}
        </Text>
        {state ? <StatusPill label={t(state.label)} color={state.color} /> : null}
      </View>
      <Text style={textStyles.strong}>
        {t('Market.order.code')} #{order.order_code}
      </Text>
      <FirstLine line={lines[0]} />
      <View style={[styles.row, styles.ruled]}>
        <Text style={[styles.text, styles.wide]}>
          {lines.length}
          {t('Market.productFilter.product', pluralOf(lines.length))}
        </Text>
        <PaidChip isPaid={isListedAsPaid(order)} />
      </View>
      <Text style={[textStyles.strong, styles.total]}>
        {t('Market.payment.totalPayment')}: {moneyText(rowAmount(order))}
      </Text>
    </Card>
  );
};

/**
 * The variant's picture goes before the product's. The || also passes over an empty value, which
 * ?? would keep. If the line is missing, the name and specifications stay blank and the quantity
 * is 0.
 */
const FirstLine = ({ line }: { line?: EcomOrder['order_items'][number] }) => (
  <View style={styles.line}>
    <ProductPicture uri={line?.variants?.image_urls || line?.product?.primary_image} size={60} />
    <View style={styles.wide}>
      <Text numberOfLines={2} style={textStyles.text}>
        {line?.product?.name}
      </Text>
      <Text numberOfLines={1} style={styles.text}>
        {line?.product?.specifications}
      </Text>
      <View style={styles.row}>
        <Text style={[styles.text, styles.wide]}>{moneyText(line?.price)}</Text>
        <Text style={styles.text}>
          {quantityText(line?.qty ?? 0, line?.variants?.ecom_unit?.name)}
        </Text>
      </View>
    </View>
  </View>
);

/**
 * The wide style takes the free room in a row, which pushes the pill, the chip or the quantity
 * beside it to the right edge.
 */
const styles = StyleSheet.create({
  card: { gap: 10, marginTop: 12 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  wide: { flex: 1 },
  line: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  ruled: { borderColor: Colors.gray_300, borderTopWidth: 1, paddingTop: 10 },
  text: { ...textStyles.quiet, lineHeight: normalize(20) },
  total: { textAlign: 'right' },
});
