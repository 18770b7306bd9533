import { StyleSheet, View } from 'react-native';
import { useText } from '../../../../i18n/useText';
import { useSuggestedProducts } from '../../catalogue/queries';
import { ProductTile } from '../../parts/ProductTile';
import { ProductListHeader } from './ProductListHeader';

/** If they can't be loaded, nothing is said: the cart works without them. */
export const Suggestions = () => {
  const t = useText();
  const { data: products = [] } = useSuggestedProducts();
  return (
    <View style={styles.block}>
      <ProductListHeader item={{ tagId: '', title: t('Market.productGroups.suggestion') }} />
      <View style={styles.row}>
        {products.map((product) => (
          <ProductTile key={product.id} item={product} />
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { padding: 16 },
  row: { flexDirection: 'row', marginHorizontal: -6 },
});
