import type { DateTime, Dong, Id, Milliseconds } from './values';

export type EcomSupplier = { id: Id; org_id: Id; scope: string; scope_id: Id };

/** received, processing, issued, delivering, completed; cancelled */
export type EcomOrderStatus = 1 | 2 | 3 | 4 | 5 | 100;

/** on delivery, online, with points */
export type EcomPaymentMethod = 1 | 2 | 3;

export type EcomOrder = {
  id: Id;
  order_code: string;
  tx_code: string;
  status: EcomOrderStatus;
  /** unpaid, paid */
  payment_status: 1 | 2;
  payment_method: EcomPaymentMethod;
  created_at: DateTime;
  order_items: {
    /** Nothing once the shop has taken it out of its catalogue */
    product: Pick<EcomProduct, 'name' | 'slug' | 'specifications' | 'primary_image'> | null;
    /** One variant and one address, in spite of the names */
    variants: Pick<EcomVariant, 'ecom_unit'> & { image_urls?: string };
    qty: number;
    /** Of one unit */
    price: Dong;
  }[];
  /** Buyer and receiver; `order_contact` when sent */
  contact_order?: OrderContact[];
  /** The lines together, before any deduction */
  org_service_transaction: { price: Dong };
  /** `type`: what a point was worth */
  voucher_info?: { discount_amount?: Dong; point_use?: number; type?: Dong };
  /** One step for each status */
  product_delivery_configs: { product_delivery_states?: { title: string }[] };
};

type OrderContact = {
  /** The receiver's delivery address */
  id?: Id;
  name: string;
  phone: string;
  /** The receiver's city; empty for the buyer */
  address1: string;
  address2: string;
  email: string;
  /** buyer, receiver */
  type: 1 | 2;
};

export type EcomOrderBody = {
  supplier_id: Id;
  order_items: {
    product_id: Id;
    product_variant_id: Id;
    qty: number;
    price: Dong;
    total_amount: Dong;
    supplier_id: Id;
    type: 2;
  }[];
  /** The buyer's account */
  order_by: Id;
  order_contact: OrderContact[];
  order_date: Milliseconds;
  payment_method: EcomPaymentMethod;
  /** 0 unless the order is paid with them */
  points: number;
  voucher_code: '';
  notes: '';
};

export type PaymentRequest = {
  orderType: 4;
  orderId: Id;
  tx_code: string;
  returnUrl: 'merchantappscheme://onepay/';
};

export type EcomAddress = {
  id: Id;
  name: string;
  phone: string;
  /** Province and district */
  city: string;
  address: string;
  email: string;
  /** 2 is the default address. */
  default: 1 | 2;
};

export type EcomPointBalance = {
  available_balance: number;
  /** What a point is worth */
  exchange_rate: Dong;
};

export type EcomPointTransaction = {
  /** earned by a purchase, spent, added by a person */
  type: 1 | 2 | 4;
  point_use: number;
  order_code?: string;
  create_by_user?: { name: string };
  txn_date: DateTime;
};

export type EcomCategory = { id: Id; name: string };

export type EcomProduct = {
  id: Id;
  /** Who sells it */
  supplier_id?: Id;
  slug: string;
  name: string;
  /** A full address */
  primary_image: string;
  /** Further pictures, as JSON text `[{ "url": address }]` */
  thumbnail_image: string | null;
  short_desc: string;
  /** HTML */
  description: string;
  category: { name: string };
  dosage_form: string;
  specifications: string;
  ingredient: string;
  indication: string;
  /** Contraindications */
  notes: string;
  /** One brand, in spite of the name */
  brands: { name: string } | null;
  manufacturer: string;
  origin: string;
  /** The first gives the price and unit that lists show. */
  variants: EcomVariant[];
};

export type EcomVariant = {
  id: Id;
  price: Dong;
  ecom_unit: { name: string };
  /** The stock; without it the variant is sold out. */
  ecom_warehouse_variants?: { balance: number };
};
