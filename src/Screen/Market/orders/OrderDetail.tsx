/*
 * Shows one order in full and lets the user cancel it. The id from the route feeds the query, and
 * its loaded record goes down to the cards and the actions. The same query object goes to the
 * payment hook, which can refetch it when news comes in. Cancelling runs from the button through a
 * confirmation to the handler here, which holds an overlay over the screen until the outcome has
 * been told.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { EcomOrder } from '../../../api/records/market';
import { tellFailure } from '../../../api/tellFailure';
import { Card } from '../../../Components/frame/Card';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Loaded } from '../../../Components/lists/Loaded';
import { PagedList } from '../../../Components/lists/PagedList';
import { StatusPill } from '../../../Components/texts/StatusPill';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { askToConfirm } from '../../../utils/askToConfirm';
import { Colors } from '../../../utils/colors';
import { tell } from '../../../utils/tell';
import { OrderProductItem } from '../parts/OrderProductItem';
import { Receiver } from '../parts/Receiver';
import type { MarketParams } from '../routes';
import { CancelledPayment } from './parts/CancelledPayment';
import { DeliverySteps } from './parts/DeliverySteps';
import { OrderActions } from './parts/OrderActions';
import { OrderAmounts } from './parts/OrderAmounts';
import { useCancelOrder, useShopOrder } from './queries';
import { cancelled, isCancelled } from './records';
import { usePaymentNews } from './usePaymentNews';

export default function OrderDetail() {
  const t = useText();
  const { orderId, orderCode } = useRoute<RouteProp<MarketParams, 'OderDetail'>>().params;
  const order = useShopOrder(orderId);
  // The code comes from the route, not from the loaded order, so listening for the payment doesn't
  // have to wait for the query.
  usePaymentNews(orderCode, order);

  const cancel = useCancelOrder(orderId);
  const [isCancelling, setCancelling] = useState(false);
  // Three outcomes are told apart: true gives the success text, false the failed text, and a
  // rejection goes to tellFailure because it is then unknown whether the order still stands.
  // Nothing is refetched here, since the function from useCancelOrder reloads the orders itself
  // before it settles.
  const cancelIt = async () => {
    setCancelling(true);
    try {
      const result = (await cancel()) ? 'cancelSuccessfully' : 'cancelFailed';
      tell(t(`Market.order.${result}`), { at: 'bottom' });
    } catch (failure) {
      tellFailure(failure);
    }
    // The catch above swallows the rejection, so this line is reached after a failure too. Without
    // that the overlay would stay over the screen.
    setCancelling(false);
  };

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('Market.order.detail')} />
      <View style={styles.ground}>
        <PagedList
          contentStyle={styles.content}
          onRefresh={order.refetch}
          header={
            <Loaded query={order}>
              {(loaded) => (
                <View style={styles.cards}>
                  <OrderCards order={loaded} />
                  <OrderActions
                    order={loaded}
                    onCancel={() => askToConfirm('Market.order.wantCancel', cancelIt)}
                  />
                </View>
              )}
            </Loaded>
          }
        />
      </View>
      {isCancelling ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

/**
 * A cancelled order gets a pill in place of the steps. Its status is 100, and DeliverySteps counts
 * a step as done while its index is below the status, so the bar would show every step as done.
 */
const OrderCards = ({ order }: { order: EcomOrder }) => {
  const t = useText();
  // The second contact entry is the one shown. If there is none, spreading undefined adds no
  // props, and street and city are undefined as well.
  const receiver = order.contact_order?.[1];
  return (
    <>
      <Text style={textStyles.heading}>
        {t('Market.order.order')} #{order.order_code}
      </Text>
      {isCancelled(order) ? (
        <>
          <StatusPill label={t('Market.order.hasBeenCancelled')} color={cancelled.color} />
          <CancelledPayment order={order} />
        </>
      ) : (
        <DeliverySteps order={order} />
      )}
      <Card tx="Market.order.deliveryInformation">
        <Receiver {...receiver} street={receiver?.address2} city={receiver?.address1} />
      </Card>
      <Card tx="Market.order.order">
        {order.order_items?.map((item, index) => (
          <OrderProductItem
            // biome-ignore lint/suspicious/noArrayIndexKey: the lines have no ids
            key={index}
            isLink={!!item.product}
            isRuled={index > 0}
            item={item}
          />
        ))}
      </Card>
      <OrderAmounts order={order} />
    </>
  );
};

const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.gray_100, flex: 1 },
  content: { padding: 16, paddingBottom: 32 },
  cards: { gap: 12 },
});
