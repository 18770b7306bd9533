/*
 * Adds the shop's calls to a request class: browsing products, reading points, ordering, paying
 * and keeping delivery addresses. A purchase runs through several of them, with the caller
 * carrying the product, address and order data between calls, as nothing is stored here. Lists
 * take their filters as params and come back page by page, while single entries are named in the
 * address through the `path` tag.
 */
import type { RequestClass } from '../BaseRequest';
import type {
  EcomAddress,
  EcomCategory,
  EcomOrder,
  EcomOrderBody,
  EcomOrderStatus,
  EcomPointBalance,
  EcomPointTransaction,
  EcomProduct,
  EcomSupplier,
  PaymentRequest,
} from '../records/market';
import type { PagedReply, PageQuery } from '../records/paging';
import type { HttpReply } from '../records/reply';
import type { Milliseconds } from '../records/values';
import { path } from './path';

/** Where points are held */
type PointScope = Pick<EcomSupplier, 'org_id' | 'scope' | 'scope_id'>;

/**
 * Serves creation and update alike: a new address has no `id` yet, and an update names it in the
 * request's address.
 */
type AddressBody = Omit<EcomAddress, 'id'>;

export const marketEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    /**
     * `view` can only be 2 by its type, yet the caller must pass it, since the method fills in no
     * defaults.
     */
    getListProductCategory(params: PageQuery & { supplier_id: number; view: 2 }) {
      return this.get<PagedReply<EcomCategory>>('api/go/ecom/category', params);
    }

    /**
     * `order` is taken out of the paging type before it is declared anew below. Intersecting both
     * declarations would accept just the values that fit both, and so could shut out some of those
     * listed here.
     */
    getListProduct(
      params: Omit<PageQuery, 'order'> & {
        supplier_id: number;
        status?: 'available';
        keyword?: string;
        order?: 'asc' | 'desc' | '';
        tags?: string;
        cate_id?: number | '';
      },
    ) {
      return this.get<PagedReply<EcomProduct>>('api/go/ecom/products', params);
    }

    /**
     * The slug is text, so the encoding matters: "a/b" becomes "a%2Fb" and stays one segment.
     */
    getProductDetail(slug: string) {
      return this.get<HttpReply<EcomProduct>>(path`api/go/ecom/products/${slug}`);
    }

    // Points

    getZevaCredit(params: PointScope & { user_id: number }) {
      return this.get<HttpReply<EcomPointBalance>>('api/go/ecom/zeva_point/balance', params);
    }

    /** `type` is a kind, or several as "1,4". */
    getListZevaCredit(params: PageQuery & PointScope & { type: number | string }) {
      return this.get<PagedReply<EcomPointTransaction>>('api/go/ecom/buyer_transactions', params);
    }

    // Orders

    createEcomOrder(body: EcomOrderBody) {
      return this.post<HttpReply<EcomOrder>>('api/go/ecom/orders/create', body);
    }

    getListEcomOrder(
      params: PageQuery & {
        supplier_id: number;
        keyword?: string;
        status: EcomOrderStatus;
        /**
         * This key and `order_date` must be present, but their types allow nothing except the
         * empty string. To filter by either, widen its type first.
         */
        payment_status: '';
        order_date: '';
        from_date: Milliseconds;
        to_date: Milliseconds;
      },
    ) {
      return this.get<PagedReply<EcomOrder>>('api/go/ecom/orders/my', params);
    }

    getEcomOrderDetail(orderId: number) {
      return this.get<HttpReply<EcomOrder>>(path`api/go/ecom/orders/${orderId}`);
    }

    /** Cancels the order; it stays in the list. */
    deleteEcomOrder(orderId: number) {
      // A `post` without a body, not the `delete` verb the method's name suggests. The reply is
      // typed as the order, so a caller can refresh its row from it.
      return this.post<HttpReply<EcomOrder>>(path`api/go/ecom/orders/cancel/${orderId}`);
    }

    /** The address of a page to pay on. */
    postRequestPayment(body: PaymentRequest) {
      // The reply's type holds an address and no payment result, so a reply here doesn't mean that
      // the order is paid.
      return this.post<HttpReply<{ url: string }>>(
        'api/go/core/payment/request_payment_mobile',
        body,
      );
    }

    // Delivery addresses

    getListEcomAddress(params: PageQuery & { user_id: number; keyword?: string }) {
      return this.get<PagedReply<EcomAddress>>('api/go/ecom/customer', params);
    }

    getEcomAddressDetail(addressId: number) {
      return this.get<HttpReply<EcomAddress>>(path`api/go/ecom/customer/${addressId}`);
    }

    createEcomAddress(body: AddressBody) {
      return this.post<HttpReply<EcomAddress>>('api/go/ecom/customer', body);
    }

    /**
     * Takes a whole address apart from its `id`; the type doesn't allow a body with just the
     * changed fields if others are required.
     */
    updateEcomAddress(addressId: number, body: AddressBody) {
      return this.put<HttpReply<EcomAddress>>(path`api/go/ecom/customer/${addressId}`, body);
    }

    deleteEcomAddress(addressId: number) {
      return this.delete<HttpReply<unknown>>(path`api/go/ecom/customer/${addressId}`);
    }
  };
