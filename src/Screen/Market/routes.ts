import type { EcomAddress, EcomOrder } from '../../api/records/market';
import type { AreaRoutes } from '../../navigation/route';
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
  SelectAddress: {
    selectedItem?: EcomAddress;
    setSelectedItem: (address: EcomAddress) => void;
  };
  ListOrder: undefined;
  OderDetail: { orderId: EcomOrder['id']; orderCode: EcomOrder['order_code'] };
  MarketAccount: undefined;
  MarketAddress: undefined;
  CreateAddress: undefined;
  EditAddress: { addressId: EcomAddress['id'] };
  MarketCredit: undefined;
};

export const marketRoutes: AreaRoutes<MarketParams> = {
  VoucherList: {},
  ScanQRVoucher: {},
  MarketDetail: { load: () => import('./catalogue/MarketDetail') },
  ProductDetail: { load: () => import('./catalogue/ProductDetail'), recordId: 'slug' },
  SearchDetail: { load: () => import('./catalogue/SearchDetail') },
  SearchProduct: { load: () => import('./catalogue/SearchProduct') },
  MarketCart: { load: () => import('./cart/MarketCart') },
  Payment: { load: () => import('./cart/Payment') },
  SelectAddress: {},
  ListOrder: {},
  OderDetail: {},
  MarketAccount: {},
  MarketAddress: {},
  CreateAddress: {},
  EditAddress: {},
  MarketCredit: {},
};
