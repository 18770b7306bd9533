import { StyleSheet, Text } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { moneyText } from '../../../../utils/money';
import { OrderProductItem } from '../../parts/OrderProductItem';
import { StockText } from '../../parts/StockText';
import { type CartLine, hasEnough, isInStock, stockOf } from '../../records';

type Props = {
  /** As the doctor chose it */
  line: CartLine;
  /** As the shop sells it now */
  current: CartLine;
  isRuled: boolean;
};

export const CheckoutItem = ({ line, current, isRuled }: Props) => {
  const t = useText();
  const { variant } = current.cart;
  const before = Number(line.cart.variant.price);
  return (
    <OrderProductItem isRuled={isRuled} item={current}>
      {Number(variant.price) === before ? null : (
        <Text style={styles.changed}>
          {t('Market.payment.wasPrice', { price: moneyText(before) })}
        </Text>
      )}
      {isInStock(variant) ? null : <StockText variant={variant} />}
      {isInStock(variant) && !hasEnough(current) ? (
        <Text style={styles.changed}>
          {t('Market.payment.onlyLeft', { left: stockOf(variant) })}
        </Text>
      ) : null}
    </OrderProductItem>
  );
};

const styles = StyleSheet.create({
  changed: { ...textStyles.strong, color: Colors.error },
});
