/*
 * Loads one product by the slug in the route and shows its pictures and facts, with a button that
 * opens the sheet for buying. `Loaded` stands between the query and the page, so the page gets a
 * product that is already there. The choice of unit and quantity belongs to the page and is shared
 * with the sheet.
 */
import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { RefreshControl, ScrollView } from 'react-native';
import type { EcomProduct } from '../../../api/records/market';
import { BottomBar } from '../../../Components/buttons/BottomBar';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { Loaded } from '../../../Components/lists/Loaded';
import { CartAndAccount } from '../parts/MarketButtons';
import type { MarketParams } from '../routes';
import { AddProductModal } from './parts/AddProductModal';
import { ImageSwiper } from './parts/ImageSwiper';
import { ProductFacts } from './parts/ProductFacts';
import { useProduct } from './queries';
import { picturesOf } from './records';
import { useProductChoice } from './useProductChoice';

type PageProps = { product: EcomProduct; onRefresh: () => void };

/**
 * A component of its own, because `useProductChoice` needs the product and a hook can't be called
 * inside the render function below.
 */
const ProductPage = ({ product, onRefresh }: PageProps) => {
  const choice = useProductChoice(product);
  // Hide the sheet while the checkout lies above this screen, and show it again afterwards.
  const isFocused = useIsFocused();
  // `refreshing` stays false, so pulling down starts a new request but the control doesn't keep
  // spinning until the answer comes.
  return (
    <>
      <ScrollView refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}>
        <ImageSwiper listImage={picturesOf(product)} />
        <ProductFacts product={product} />
      </ScrollView>
      <BottomBar>
        <PrimaryButton tx="Market.product.buy" onPress={choice.open} />
      </BottomBar>
      <AddProductModal data={product} choice={choice} visible={choice.isOpen && isFocused} />
    </>
  );
};

export default function ProductDetail() {
  const { slug } = useRoute<RouteProp<MarketParams, 'ProductDetail'>>().params;
  const query = useProduct(slug);
  return (
    <ScreenFrame>
      <HeaderCustom showBack RightComponents={<CartAndAccount />} />
      <Loaded query={query}>
        {(product) => <ProductPage product={product} onRefresh={() => void query.refetch()} />}
      </Loaded>
    </ScreenFrame>
  );
}
