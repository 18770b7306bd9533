/*
 * Lists what an order costs, what was taken off and what remains, with a chip telling whether it
 * is paid. The sums come ready from amountsOf, so the rows add up.
 */
import { StyleSheet, View } from 'react-native';
import type { EcomOrder } from '../../../../api/records/market';
import { Card } from '../../../../Components/frame/Card';
import { useText } from '../../../../i18n/useText';
import { moneyText } from '../../../../utils/money';
import { AmountRow } from '../../parts/AmountRow';
import { pointsText } from '../../records';
import { amountsOf, isPaid } from '../records';
import { PaidChip } from './PaidChip';

export const OrderAmounts = ({ order }: { order: EcomOrder }) => {
  const t = useText();
  // The saving is capped at the total: with 130,000 and a discount of 131,000, saved is 130,000
  // and toPay is 0.
  const { total, saved, toPay } = amountsOf(order);
  // An order without a voucher still gets its points row, with 0 for both values.
  const { point_use = 0, type: rate = 0 } = order.voucher_info ?? {};
  return (
    <Card tx="Market.payment.paymentDetails">
      <AmountRow isWeight title={t('Market.payment.totalAmount')} value={moneyText(total)} />
      <AmountRow title={t('Market.payment.usePoints')} value={pointsText(point_use, rate)} />
      <AmountRow title={t('Market.payment.savings')} value={moneyText(saved)} />
      <AmountRow isBlue title={t('Market.payment.totalPayment')} value={moneyText(toPay)} />
      <View style={styles.chip}>
        <PaidChip isPaid={isPaid(order)} />
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  chip: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: 4 },
});
