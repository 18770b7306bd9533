import type { AreaRoutes, OpenParams } from '../../navigation/route';

export type MarketParams = {
  VoucherList: OpenParams;
  ScanQRVoucher: OpenParams;
  MarketDetail: OpenParams;
  ProductDetail: OpenParams;
  SearchDetail: OpenParams;
  SearchProduct: OpenParams;
  MarketCart: OpenParams;
  Payment: OpenParams;
  SelectAddress: OpenParams;
  ListOrder: OpenParams;
  OderDetail: OpenParams;
  MarketAccount: OpenParams;
  MarketAddress: OpenParams;
  CreateAddress: OpenParams;
  EditAddress: OpenParams;
  MarketCredit: OpenParams;
};

export const marketRoutes: AreaRoutes<MarketParams> = {
  VoucherList: {},
  ScanQRVoucher: {},
  MarketDetail: {},
  ProductDetail: {},
  SearchDetail: {},
  SearchProduct: {},
  MarketCart: {},
  Payment: {},
  SelectAddress: {},
  ListOrder: {},
  OderDetail: {},
  MarketAccount: {},
  MarketAddress: {},
  CreateAddress: {},
  EditAddress: {},
  MarketCredit: {},
};
