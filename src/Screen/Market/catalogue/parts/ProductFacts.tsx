/*
 * Lays out a product's page in blocks: name, brand, price and short description first, then the
 * titled facts, then the shop's HTML description if there is one. `factsOf` turns the record into
 * pairs of title and text, which the component draws in that order. The price and unit come from
 * the product's first variant. The look of the HTML is kept in constants outside the component, so
 * it is the same object on each render.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { EcomProduct } from '../../../../api/records/market';
import { HtmlView } from '../../../../Components/texts/HtmlView';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';
import { FontPicker } from '../../../../utils/FontPicker';
import { moneyText } from '../../../../utils/money';
import { normalize } from '../../../../utils/normalize';
import { firstVariant } from '../../records';

/** What is known of a product, title by title; what is empty is left out. */
const factsOf = (product: EcomProduct) => {
  // The order here is the order on the screen. The titles also serve as React keys, so no title
  // may stand here twice.
  const facts: [TextKey, string | undefined][] = [
    ['Market.product.category', product.category?.name],
    ['Market.product.dosageForms', product.dosage_form],
    ['Market.product.packing', product.specifications],
    ['Market.product.ingredient', product.ingredient],
    ['Market.product.point', product.indication],
    ['Market.product.contraindicated', product.notes],
    ['Market.product.trademark', product.brands?.name],
    ['Market.product.manufacturer', product.manufacturer],
    ['Market.product.manufacturingCountry', product.origin],
  ];
  // Drops undefined, null and '' alike, and tells TypeScript that the remaining texts are strings.
  // A product with `dosage_form: ''` and `origin: 'Việt Nam'` as its sole facts keeps just the
  // `manufacturingCountry` pair.
  return facts.filter((fact): fact is [TextKey, string] => !!fact[1]);
};

export const ProductFacts = ({ product }: { product: EcomProduct }) => {
  // May be undefined for a product without variants, which is why price and unit are read with
  // `?.` below.
  const variant = firstVariant(product);
  return (
    <>
      <View style={styles.block}>
        <Text role="heading" style={styles.name}>
          {product.name}
        </Text>
        <Text style={textStyles.text}>by {product.brands?.name}</Text>
        <Text style={styles.price}>
          {moneyText(variant?.price)}
          <Text style={textStyles.text}> / {variant?.ecom_unit?.name}</Text>
        </Text>
        {product.short_desc ? <Text style={textStyles.text}>{product.short_desc}</Text> : null}
      </View>
      <View style={styles.separator} />
      <View style={styles.block}>
        <TranslatedText role="heading" tx="Market.product.information" style={textStyles.heading} />
        {factsOf(product).map(([title, text]) => (
          <View key={title} style={styles.fact}>
            <TranslatedText tx={title} style={textStyles.quiet} />
            <Text style={textStyles.text}>{text}</Text>
          </View>
        ))}
      </View>
      <View style={styles.separator} />
      {product.description ? (
        <View style={styles.block}>
          <TranslatedText
            role="heading"
            tx="Market.product.description"
            style={textStyles.heading}
          />
          <HtmlView html={product.description} style={descriptionLook} looks={descriptionLooks} />
        </View>
      ) : null}
    </>
  );
};

/**
 * Must stand above `descriptionLooks`, which spreads it as soon as the module loads. The component
 * above may use both, since it reads them when it renders.
 */
const descriptionLook = { color: Colors.gray_700, fontFamily: FontPicker.Inter.regular };

/** The shop writes plain lines as `h5`: as headings, half a description would be bold. */
const descriptionLooks = {
  tags: {
    a: { color: Colors.blue_5, textDecorationLine: 'none' },
    h5: { ...textStyles.reading, ...descriptionLook, fontWeight: 'normal', marginVertical: 4 },
  },
} as const;

/**
 * Where a text style is spread, the values after it win: `name` keeps the title's look but takes
 * its own line height.
 */
const styles = StyleSheet.create({
  block: { gap: 8, padding: 16 },
  separator: { backgroundColor: Colors.gray_100, height: 8 },
  name: { ...textStyles.title, lineHeight: normalize(26) },
  price: { ...textStyles.large, color: Colors.blue_5 },
  fact: { gap: 2, paddingVertical: 4 },
});
