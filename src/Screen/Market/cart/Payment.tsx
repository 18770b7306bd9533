import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { Card } from '../../../Components/frame/Card';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { LoadFailed } from '../../../Components/lists/LoadFailed';
import { pageSpinner } from '../../../Components/lists/PageEnd';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { Receiver } from '../parts/Receiver';
import { methodName } from '../payment/records';
import type { MarketParams } from '../routes';
import { idOf, isSameOffer } from './lines';
import { ChangePaymentModal } from './parts/ChangePaymentModal';
import { CheckoutItem } from './parts/CheckoutItem';
import { PaymentDetails } from './parts/PaymentDetails';
import { PointSwitch } from './parts/PointSwitch';
import { TotalBar } from './parts/TotalBar';
import { useCheckout } from './useCheckout';

/** The checkout: where to, what, and how it is paid. */
export default function Payment() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { params } = useRoute<RouteProp<MarketParams, 'Payment'>>();
  const checkout = useCheckout(params?.buyNowItem);
  const { lines, shown, total, address, method, points, offers } = checkout;
  const [isChoosing, setChoosing] = useState(false);

  const toPay = Math.max(total - points.spent * points.rate, 0);

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('Market.payment.order')} />
      <ScrollView style={styles.ground} contentContainerStyle={styles.cards}>
        <Card
          tx="Market.payment.selectDelivery"
          onPress={() =>
            navigate('SelectAddress', {
              selectedItem: address,
              setSelectedItem: checkout.setAddress,
            })
          }
        >
          {address ? <Receiver {...address} street={address.address} /> : null}
          {!address && checkout.isAddressComing ? pageSpinner : null}
        </Card>

        <Card tx="Market.payment.order">
          {isSameOffer(lines, shown) ? null : (
            <TranslatedText role="alert" tx="Market.payment.offerChanged" style={styles.notice} />
          )}
          {shown.map((line, index) => (
            <CheckoutItem
              key={idOf(line)}
              isRuled={index > 0}
              line={lines[index] ?? line}
              current={line}
            />
          ))}
          {offers.isError && !offers.isFetching ? (
            <LoadFailed error={offers.error} onReload={() => void offers.refetch()} />
          ) : null}
        </Card>

        <PaymentDetails total={total} points={points.spent} rate={points.rate} toPay={toPay} />
        <PointSwitch points={points} />
        <Card tx="Market.payment.methods" onPress={() => setChoosing(true)}>
          <Text style={textStyles.text}>{methodName(method)}</Text>
        </Card>
      </ScrollView>
      <TotalBar
        title="Market.payment.totalPayment"
        total={toPay}
        buttonTx="Market.payment.purchase"
        onPress={checkout.purchase}
      />
      <ChangePaymentModal
        visible={isChoosing}
        method={method}
        onChange={checkout.setMethod}
        onClose={() => setChoosing(false)}
      />
      {checkout.isSending ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.gray_100 },
  cards: { gap: 12, padding: 16 },
  notice: { ...textStyles.quiet, color: Colors.error },
});
