import { StyleSheet, View } from 'react-native';
import type { EcomOrder } from '../../../../api/records/market';
import { OutlinedButton } from '../../../../Components/buttons/OutlinedButton';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';
import { onOnepayPaygate } from '../../payment/onOnepayPaygate';
import { useIsUnderWay } from '../../payment/underWay';
import { isPayable } from '../records';

type Props = { order: EcomOrder; onCancel: () => void };

/** What can be done with an order that nobody has begun with. */
export const OrderActions = ({ order, onCancel }: Props) => (
  <View style={styles.card}>
    {isPayable(order) ? <PayOnline order={order} /> : null}
    <OutlinedButton tx="Market.order.cancel" color="#EA6A6A" onPress={onCancel} />
  </View>
);

const PayOnline = ({ order }: Pick<Props, 'order'>) =>
  useIsUnderWay(order.id) ? (
    <TranslatedText role="status" tx="Market.payment.underWay" style={styles.notice} />
  ) : (
    <PrimaryButton text="Thanh toán Online" onPress={() => void onOnepayPaygate(order, () => {})} />
  );

const styles = StyleSheet.create({
  card: { backgroundColor: Colors.white, borderRadius: 12, gap: 12, padding: 16 },
  notice: {
    color: Colors.gray_700,
    fontFamily: FontPicker.normal,
    fontSize: normalize(14),
    lineHeight: normalize(21),
    textAlign: 'center',
  },
});
