/*
 * Describes the screens of the shop area twice under the same names: as a type that says which
 * params each screen takes, and as a table that says how to load it. Where params matter for
 * telling one opening of a screen from another, the table's `about` picks the part that counts.
 */
import type { EcomAddress, EcomOrder } from '../../api/records/market';
import { type AreaRoutes, FOR_ASKER } from '../../navigation/route';
import type { CartLine, ProductSearch } from './records';

export type MarketParams = {
  VoucherList: undefined;
  ScanQRVoucher: undefined;
  MarketDetail: undefined;
  ProductDetail: { slug: string };
  SearchDetail: { keyword?: string } | undefined;
  SearchProduct: ProductSearch;
  MarketCart: undefined;
  /** Without `buyNowItem` the selected lines of the cart are ordered. */
  Payment: { buyNowItem?: CartLine[] } | undefined;
  /**
   * The chosen address goes back through this callback. The params therefore hold a function and
   * can't be turned into JSON and back.
   */
  SelectAddress: {
    selectedItem?: EcomAddress;
    setSelectedItem: (address: EcomAddress) => void;
  };
  ListOrder: undefined;
  /**
   * `about` below looks at `orderId` alone; `orderCode` just travels along.
   */
  OderDetail: { orderId: EcomOrder['id']; orderCode: EcomOrder['order_code'] };
  MarketAccount: undefined;
  MarketAddress: undefined;
  CreateAddress: undefined;
  EditAddress: { addressId: EcomAddress['id'] };
  MarketCredit: undefined;
};

/**
 * Each `import()` stands inside a function, so a screen's module is fetched when `load` is called
 * and not together with this table.
 */
export const marketRoutes: AreaRoutes<MarketParams> = {
  VoucherList: { load: () => import('./vouchers/VoucherList') },
  ScanQRVoucher: { load: () => import('./vouchers/ScanQRVoucher') },
  MarketDetail: { load: () => import('./catalogue/ShopFront') },
  ProductDetail: { load: () => import('./catalogue/ProductDetail'), about: ({ slug }) => slug },
  // One screen for all searches: opening it again leads back to it.
  SearchDetail: { load: () => import('./catalogue/ProductSearch'), about: () => null },
  SearchProduct: {
    load: () => import('./catalogue/FoundProducts'),
    // A tag counts by its `tagId`; its title makes no difference here.
    about: ({ keyword, categoryId, tagItem }) => [keyword, categoryId, tagItem?.tagId],
  },
  MarketCart: { load: () => import('./cart/MarketCart') },
  Payment: {
    load: () => import('./cart/Payment'),
    // Lines for variants 7 and 9 give [7, 9], whatever their quantities. Without `buyNowItem` the
    // result is undefined.
    about: ({ buyNowItem }) => buyNowItem?.map(({ cart }) => cart.variant.id),
  },
  SelectAddress: { load: () => import('./addresses/SelectAddress'), about: FOR_ASKER },
  ListOrder: { load: () => import('./orders/ListOrder') },
  OderDetail: { load: () => import('./orders/OrderDetail'), about: ({ orderId }) => orderId },
  MarketAccount: { load: () => import('./points/MarketAccount') },
  MarketAddress: { load: () => import('./addresses/MarketAddress') },
  CreateAddress: { load: () => import('./addresses/CreateAddress') },
  EditAddress: {
    load: () => import('./addresses/EditAddress'),
    about: ({ addressId }) => addressId,
  },
  MarketCredit: { load: () => import('./points/MarketCredit') },
};
