/*
 * Draws one product as a card that opens its detail screen when pressed. The price comes from the
 * product's first variant, and the packing line appears only if the product has specifications.
 * The rest of the work is in the styles, which keep tiles of unequal content aligned with their
 * neighbours.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { EcomProduct } from '../../../api/records/market';
import { Card } from '../../../Components/frame/Card';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { firstVariant, unitPriceText } from '../records';
import { ProductPicture } from './ProductPicture';

/** A product in a grid of two columns. Memoised, since each new page redraws the whole grid. */
export const ProductTile = memo(({ item }: { item: EcomProduct }) => {
  // `memo` compares `item` by reference, so a tile skips the redraw only while the list keeps
  // passing the same object. A copied item, or a further prop created on each render, would undo
  // that.
  const { navigate } = useOwnScreen();
  const { name, slug, primary_image, specifications } = item;
  return (
    <View style={styles.slot}>
      <Card onPress={() => navigate('ProductDetail', { slug })} style={styles.tile}>
        <ProductPicture uri={primary_image} size="100%" />
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <Text style={textStyles.link}>{unitPriceText(firstVariant(item))}</Text>
        {specifications ? (
          <Text numberOfLines={1} style={styles.packing}>
            {specifications}
          </Text>
        ) : null}
        <TranslatedText tx="Market.seeDetail" style={styles.button} />
      </Card>
    </View>
  );
});

/**
 * The slot shares the width of its row, and the card grows to fill the slot. With `marginTop:
 * 'auto'` the button takes up the spare height above itself, so buttons line up at the bottom even
 * if one tile has a packing line and the next has none.
 */
const styles = StyleSheet.create({
  slot: { flex: 1, padding: 6 },
  tile: { flexGrow: 1, gap: 6, padding: 12 },
  // Two lines for every name, so that neighbours have their prices at the same height
  name: { ...textStyles.strong, lineHeight: normalize(20), minHeight: normalize(40) },
  packing: {
    ...textStyles.caption,
    alignSelf: 'flex-start',
    backgroundColor: Colors.gray_100,
    borderRadius: 10,
    maxWidth: '100%',
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 3,
  },
  button: {
    ...textStyles.link,
    backgroundColor: Colors.primary_50,
    borderRadius: 8,
    marginTop: 'auto',
    overflow: 'hidden',
    paddingVertical: 9,
    textAlign: 'center',
  },
});
