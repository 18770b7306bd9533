/*
 * Adds a card with the hotline to a cancelled order when money may be involved. The order's own
 * record is asked first, then the payment state kept on this side, and the stronger of the two
 * decides the wording.
 */
import { StyleSheet } from 'react-native';
import type { EcomOrder } from '../../../../api/records/market';
import { OutlinedButton } from '../../../../Components/buttons/OutlinedButton';
import { Card } from '../../../../Components/frame/Card';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { callHotline } from '../../../../utils/callHotline';
import { settings } from '../../../../utils/settings';
import { useOrderPayment } from '../../payment/payments';
import { isPaidInVain } from '../records';

/** Whom to turn to for money that was paid, or may have been, for an order that is cancelled. */
export const CancelledPayment = ({ order }: { order: EcomOrder }) => {
  const isPaid = isPaidInVain(order);
  // Whatever state is kept counts here, 'waiting' as well as 'unconfirmed'. It only matters when
  // the order itself doesn't prove a payment to be given back.
  const mayBePaid = useOrderPayment(order.id) !== undefined;
  if (!isPaid && !mayBePaid) return null;
  return (
    <Card style={styles.card}>
      <TranslatedText
        role="status"
        tx={isPaid ? 'Market.payment.paidInVain' : 'Market.payment.maybePaidInVain'}
        option={{ phone: settings.hotline }}
        style={textStyles.text}
      />
      <OutlinedButton tx="AccountScreen.hotline" onPress={callHotline} />
    </Card>
  );
};

const styles = StyleSheet.create({ card: { gap: 12 } });
