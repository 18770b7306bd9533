/*
 * Reads the shop's products and categories for the catalogue's screens. The lists are asked for
 * one supplier, whose id is part of their query keys, so another supplier gets a list of its own.
 * Long lists go through `usePages`, which asks for a page by its number; the others use
 * `useScreenQuery`. A single product is found by its slug, without a supplier.
 */
import { useState } from 'react';
import { backEnd } from '../../../api/backEnd';
import { allRows, usePages } from '../../../api/pages';
import type { EcomProduct } from '../../../api/records/market';
import { READ_ONCE, useScreenQuery } from '../../../api/useScreenQuery';
import { searchWords } from '../../../utils/searchWords';
import type { ProductSearch } from '../records';
import { useSupplier } from '../useSupplier';
import type { SortOption } from './records';

const PAGE = 10;

/** Everything that can be bought, the dearest first. */
export const useShopProducts = () => {
  // 0 stands in while there is no supplier. When one is there, the key changes and the list is
  // read for it.
  const supplier_id = useSupplier()?.id ?? 0;
  return usePages({
    queryKey: ['getListProduct', supplier_id],
    load: (page_num) =>
      backEnd().getListProduct({
        keyword: '',
        page_num,
        page_size: PAGE,
        order: 'desc',
        sort_by: 'price',
        status: 'available',
        supplier_id,
      }),
  });
};

/** What a search finds, in the server's own order until the doctor chooses another one. */
export const useFoundProducts = (search: ProductSearch) => {
  // Undefined until an order is chosen, which sends '' for both `order` and `sort_by`.
  const [sort, setSort] = useState<SortOption>();
  const supplier_id = useSupplier()?.id ?? 0;
  const { keyword = '', categoryId = '', tagItem } = search;
  // The key names whatever can change the answer, including the sort. A new filter must be added
  // here too, or the results of the old one would be shown for it. The keyword stands in the key
  // as typed and goes through `searchWords` for the request.
  const products = usePages({
    queryKey: ['get_List_Product', supplier_id, keyword, categoryId, sort?.id, tagItem?.tagId],
    load: (page_num) =>
      backEnd().getListProduct({
        keyword: searchWords(keyword),
        page_num,
        page_size: PAGE,
        order: sort?.order ?? '',
        sort_by: sort?.sortBy ?? '',
        tags: tagItem?.tagId ?? '',
        cate_id: categoryId,
        supplier_id,
      }),
  });
  return { products, sort, setSort };
};

/** The products that are offered below the cart */
export const useSuggestedProducts = () => {
  const supplier_id = useSupplier()?.id ?? 0;
  return useScreenQuery({
    queryKey: ['get_List_Product_All_2', supplier_id],
    queryFn: async () => {
      // `as const` keeps 'available' a literal type instead of widening it to string.
      const filter = { page_num: 1, page_size: 2, status: 'available', supplier_id } as const;
      return (await backEnd().getListProduct(filter)).data;
    },
  });
};

export const useCategories = () => {
  const supplier_id = useSupplier()?.id ?? 0;
  return useScreenQuery({
    ...READ_ONCE,
    queryKey: ['get_List_Product_Category', supplier_id],
    // `allRows` is given a loader for one page of 50, since the menu shows the categories in one
    // go.
    queryFn: () =>
      allRows((page_num) =>
        backEnd().getListProductCategory({
          page_num,
          page_size: 50,
          order: 'desc',
          sort_by: 'priority',
          supplier_id,
          view: 2,
        }),
      ),
  });
};

/** The server leaves out `variants` if there are none. */
export const loadProduct = async (slug: string): Promise<EcomProduct> => {
  // With `variants` always a list, callers can search it directly, as `useProductChoice` does with
  // `find`.
  const product = await backEnd().getProductDetail(slug);
  return { ...product, variants: product.variants ?? [] };
};

export const useProduct = (slug: string) =>
  useScreenQuery({
    queryKey: ['get_product_detail', slug],
    queryFn: () => loadProduct(slug),
  });
