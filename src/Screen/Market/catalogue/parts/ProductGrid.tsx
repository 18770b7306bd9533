/*
 * Draws paged products as tiles in two columns on a grey ground, under an optional header that
 * reaches the edges.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Pages } from '../../../../api/pages';
import type { EcomProduct } from '../../../../api/records/market';
import { PagedList } from '../../../../Components/lists/PagedList';
import { Colors } from '../../../../utils/colors';
import { ProductTile } from '../../parts/ProductTile';

type Props = { pages: Pages<EcomProduct>; header?: ReactElement };

export const ProductGrid = ({ pages, header }: Props) => (
  <View style={styles.ground}>
    <PagedList
      columns={2}
      pages={pages}
      header={header && <View style={styles.header}>{header}</View>}
      renderRow={(product) => <ProductTile item={product} />}
      contentStyle={styles.grid}
    />
  </View>
);

/**
 * Used twice on purpose: the list is padded by 10 and the header pulled out by -10, which leaves
 * it 0 from the edge. Changing one without the other would indent the header or push it outside.
 */
const EDGE = 10;

const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.gray_100, flex: 1 },
  grid: { padding: EDGE },
  header: { marginHorizontal: -EDGE, marginTop: -EDGE },
});
