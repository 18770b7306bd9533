/*
 * Draws the sheet in which a unit and a quantity are chosen. It keeps no state: the values and the
 * actions come from `choice`, which belongs to the screen beneath, so they outlast the closing of
 * the sheet. Changing a chip or the quantity goes back through the setters of `choice` and returns
 * as new props.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { EcomProduct } from '../../../../api/records/market';
import { ButtonPair } from '../../../../Components/buttons/ButtonPair';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { ChoiceChip } from '../../../../Components/forms/ChoiceChip';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { moneyText } from '../../../../utils/money';
import { ProductPicture } from '../../parts/ProductPicture';
import { QuantityBox } from '../../parts/QuantityBox';
import { StockText } from '../../parts/StockText';
import { firstVariant, isInStock, unitPriceText } from '../../records';
import type { ProductChoice } from '../useProductChoice';

/**
 * `visible` is separate from `choice.isOpen`, since the caller may hide a sheet that counts as
 * open.
 */
type Props = { data: EcomProduct; choice: ProductChoice; visible: boolean };

/** Unit and quantity, then into the cart or straight to the checkout. */
export const AddProductModal = ({ data, choice, visible }: Props) => {
  const t = useText();
  const { variant, setVariantId, quantity, setQuantity, addToCart, buyNow } = choice;
  // Governs both buttons. It looks at the chosen unit and not at the quantity.
  const canBuy = isInStock(variant);

  // Before a unit is chosen, the price at the top is that of the first variant, but the sum counts
  // the missing price as 0: a quantity of 3 gives 0. With a unit at 90,000 chosen, it gives
  // 270,000. The stock is left out until then, too. `ownScroll` goes with the `ScrollView` inside;
  // the buttons stand outside it, so they stay in place while a long list of units scrolls.
  return (
    <BottomSheet
      hasTitle
      visible={visible}
      onClose={choice.close}
      label={t('Market.product.selectQuantityUnit')}
      ownScroll
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.sheet}>
        <View style={styles.product}>
          <ProductPicture uri={data.primary_image} size={80} />
          <View style={styles.texts}>
            <Text numberOfLines={2} style={textStyles.strong}>
              {data.name}
            </Text>
            <Text style={textStyles.link}>{unitPriceText(variant ?? firstVariant(data))}</Text>
            {variant ? <StockText variant={variant} /> : null}
          </View>
        </View>

        <TranslatedText tx="Market.product.unit" style={textStyles.strong} />
        <View role="radiogroup" style={styles.units}>
          {data.variants.map((unit) => (
            <ChoiceChip
              key={unit.id}
              text={unit.ecom_unit?.name}
              isChosen={unit.id === variant?.id}
              onChoose={() => setVariantId(unit.id)}
              style={styles.unit}
            />
          ))}
        </View>

        <View style={styles.line}>
          <TranslatedText tx="Market.product.quantity" style={textStyles.strong} />
          <QuantityBox quantity={quantity} onChange={setQuantity} />
        </View>
        <View style={styles.line}>
          <TranslatedText tx="Market.product.provisional" style={textStyles.strong} />
          <Text style={styles.sum}>{moneyText(quantity * Number(variant?.price ?? 0))}</Text>
        </View>
      </ScrollView>
      <ButtonPair
        lesser={{
          tx: 'Market.product.addToCart',
          disabled: !canBuy,
          onPress: addToCart,
          customStyle: styles.light,
        }}
        main={{ tx: 'Market.product.buyNow', disabled: !canBuy, onPress: buyNow }}
        style={styles.buttons}
      />
    </BottomSheet>
  );
};

/**
 * `texts` takes the width left beside the picture, so a long name is cut after its second line
 * instead of pushing past the edge. Chips that don't fit in a row wrap onto the next, and their
 * minimum width keeps units with short names easy to hit.
 */
const styles = StyleSheet.create({
  sheet: { gap: 12, paddingHorizontal: 16 },
  product: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
  units: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  unit: { minWidth: 72, paddingHorizontal: 16 },
  line: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 44,
  },
  sum: { ...textStyles.title, color: Colors.blue_5 },
  buttons: { paddingHorizontal: 16, paddingTop: 12 },
  light: { backgroundColor: Colors.blue_110, borderWidth: 0 },
});
