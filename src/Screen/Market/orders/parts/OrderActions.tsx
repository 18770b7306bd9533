/*
 * Chooses which buttons an order gets from two sources: the order's own record and the payment
 * state kept for its id. An order the shop has begun with gets nothing; otherwise the payment
 * state decides between a bare notice, a button with a question before it, and a plain button.
 * Cancelling is handed to the parent, while paying starts here.
 */
import { StyleSheet, View } from 'react-native';
import type { EcomOrder } from '../../../../api/records/market';
import { OutlinedButton } from '../../../../Components/buttons/OutlinedButton';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { askToConfirm } from '../../../../utils/askToConfirm';
import { Colors } from '../../../../utils/colors';
import { onOnepayPaygate } from '../../payment/onOnepayPaygate';
import { useOrderPayment } from '../../payment/payments';
import { isNew, isPayable } from '../records';

type Props = { order: EcomOrder; onCancel: () => void };

/**
 * What a doctor can do with his order: pay or cancel it until the shop begins with it. While a payment
 * is being confirmed, neither is offered.
 */
export const OrderActions = ({ order, onCancel }: Props) => {
  // Being a hook, this has to run before the early return below.
  const payment = useOrderPayment(order.id);
  if (!isNew(order)) return null;
  const canPay = isPayable(order);
  // An unconfirmed payment doesn't block another one, but the user has to agree first, as the
  // earlier one may have gone through.
  const isUnconfirmed = payment === 'unconfirmed';
  const pay = () => void onOnepayPaygate(order);

  // Both conditions are needed: once the order is no longer payable, for instance because its
  // payment_status is 2, a leftover 'waiting' doesn't hide the cancel button.
  if (canPay && payment === 'waiting')
    return (
      <View style={styles.card}>
        <Notice tx="Market.payment.underWay" />
      </View>
    );
  return (
    <View style={styles.card}>
      {canPay && isUnconfirmed ? <Notice tx="Market.payment.unconfirmed" /> : null}
      {canPay ? (
        <PrimaryButton
          text="Thanh toán Online"
          onPress={isUnconfirmed ? () => askToConfirm('Market.payment.unconfirmed', pay) : pay}
        />
      ) : null}
      <OutlinedButton tx="Market.order.cancel" color={Colors.red_470} onPress={onCancel} />
    </View>
  );
};

const Notice = ({ tx }: { tx: TextKey }) => (
  <TranslatedText role="status" tx={tx} style={styles.notice} />
);

const styles = StyleSheet.create({
  card: { backgroundColor: Colors.white, borderRadius: 12, gap: 12, padding: 16 },
  notice: { ...textStyles.text, textAlign: 'center' },
});
