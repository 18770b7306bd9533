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
  VoucherList: { load: () => import('./vouchers/VoucherList') },
  ScanQRVoucher: { load: () => import('./vouchers/ScanQRVoucher') },
  MarketDetail: { load: () => import('./catalogue/MarketDetail') },
  ProductDetail: { load: () => import('./catalogue/ProductDetail'), recordId: 'slug' },
  SearchDetail: { load: () => import('./catalogue/SearchDetail') },
  SearchProduct: { load: () => import('./catalogue/SearchProduct') },
  MarketCart: { load: () => import('./cart/MarketCart') },
  Payment: { load: () => import('./cart/Payment') },
  SelectAddress: { load: () => import('./addresses/SelectAddress') },
  ListOrder: { load: () => import('./orders/ListOrder') },
  OderDetail: { load: () => import('./orders/OderDetail') },
  MarketAccount: { load: () => import('./points/MarketAccount') },
  MarketAddress: { load: () => import('./addresses/MarketAddress') },
  CreateAddress: { load: () => import('./addresses/CreateAddress') },
  EditAddress: { load: () => import('./addresses/EditAddress') },
  MarketCredit: { load: () => import('./points/MarketCredit') },
};
