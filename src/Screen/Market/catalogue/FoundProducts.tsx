/*
 * Lists the products that match a keyword, tag or category from the route, with a category menu
 * and a sort order above them. The route gives the starting category, and this screen's state
 * takes over from there.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { useText } from '../../../i18n/useText';
import { SearchCartAccount } from '../parts/MarketButtons';
import type { MarketParams } from '../routes';
import { CategoryMenu } from './parts/CategoryMenu';
import { ProductFilter } from './parts/ProductFilter';
import { ProductGrid } from './parts/ProductGrid';
import { useFoundProducts } from './queries';

export default function FoundProducts() {
  const t = useText();
  const search = useRoute<RouteProp<MarketParams, 'SearchProduct'>>().params;
  const [categoryId, setCategory] = useState(search.categoryId);
  // `categoryId` stands after the spread so that it replaces the one from the route.
  const { products, sort, setSort } = useFoundProducts({ ...search, categoryId });
  // The last number stays until the next list is there.
  const [found, setFound] = useState(products.total);
  // This sets state during rendering, so the inequality is needed: without it the screen would
  // render without end.
  if (products.isSuccess && products.total !== found) setFound(products.total);

  // With `||` an empty keyword also falls through, first to the tag's title, then to the general
  // word.
  const title = search.keyword || search.tagItem?.title || t('common.search');
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={title}
        RightComponents={<SearchCartAccount keyword={search.keyword} />}
      />
      <ProductGrid
        pages={products}
        header={
          <>
            <CategoryMenu category={categoryId} setCategory={setCategory} />
            <ProductFilter
              totalItem={products.isError ? products.total : found}
              sortOrder={sort}
              setSortOrder={setSort}
            />
          </>
        }
      />
    </ScreenFrame>
  );
}
