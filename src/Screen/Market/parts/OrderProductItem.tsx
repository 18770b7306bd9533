/*
 * Draws one product line, with picture, name, price and quantity, for two differently shaped
 * records: a line of the cart and an item of a placed order. The product itself is read the same
 * way from both, while price, unit and quantity first go through a helper that brings them into
 * one shape. The row can be pressed if the caller asks for a link, and the caller's extra content
 * goes below the numbers.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { EcomOrder } from '../../../api/records/market';
import { MaybePressable } from '../../../Components/buttons/MaybePressable';
import { textStyles } from '../../../Components/texts/textStyles';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { moneyText } from '../../../utils/money';
import type { CartLine } from '../records';
import { quantityText } from '../records';
import { ProductPicture } from './ProductPicture';

type Props = {
  item: CartLine | EcomOrder['order_items'][number];
  /** Opens the product */
  isLink?: boolean;
  /** Draws a rule above it. */
  isRuled?: boolean;
  /** What else there is to say of the line */
  children?: ReactNode;
};

/**
 * The `cart` key tells the two shapes apart. A cart line takes price and unit from its variant,
 * and its quantity from the cart. An order item has its own `price` and `qty`, so the variant is
 * asked for the unit alone; using the variant's price here would show something other than what
 * the order recorded.
 */
const boughtOf = (item: Props['item']) =>
  'cart' in item
    ? { ...item.cart.variant, quantity: item.cart.quantity }
    : { price: item.price, ecom_unit: item.variants?.ecom_unit, quantity: item.qty };

/** A line of a checkout or of a placed order */
export const OrderProductItem = ({ item, isLink, isRuled, children }: Props) => {
  const { navigate } = useOwnScreen();
  // An item may come without its product. The name then stays blank and the picture falls back to
  // its placeholder, instead of the whole row failing.
  const { name, slug = '', primary_image } = item.product ?? {};
  const { price, quantity, ecom_unit } = boughtOf(item);
  return (
    <MaybePressable
      onPress={isLink ? () => navigate('ProductDetail', { slug }) : undefined}
      style={[styles.row, isRuled && styles.ruled]}
    >
      <ProductPicture uri={primary_image} size={72} />
      <View style={styles.texts}>
        <Text numberOfLines={3} style={textStyles.text}>
          {name}
        </Text>
        <View style={styles.numbers}>
          <Text style={textStyles.link}>{moneyText(price)}</Text>
          <Text style={textStyles.quiet}>{quantityText(quantity ?? 0, ecom_unit?.name)}</Text>
        </View>
        {children}
      </View>
    </MaybePressable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 12 },
  ruled: { borderColor: Colors.gray_300, borderTopWidth: 1 },
  texts: { flex: 1, gap: 6 },
  numbers: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
});
