/*
 * Shows the shop's products under the category menu. No category is passed to the menu, and it
 * stands beside the grid, not in its header as it does above the search results.
 */
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { useText } from '../../../i18n/useText';
import { SearchCartAccount } from '../parts/MarketButtons';
import { CategoryMenu } from './parts/CategoryMenu';
import { ProductGrid } from './parts/ProductGrid';
import { useShopProducts } from './queries';

export default function ShopFront() {
  const t = useText();
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('Market.market')} RightComponents={<SearchCartAccount />} />
      <CategoryMenu />
      <ProductGrid pages={useShopProducts()} />
    </ScreenFrame>
  );
}
