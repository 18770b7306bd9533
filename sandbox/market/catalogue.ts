import type {
  EcomCategory,
  EcomProduct,
  EcomSupplier,
  EcomVariant,
} from '../../src/api/records/market.ts';
import { refusal } from '../router.ts';
import { Table } from '../Table.ts';

export type CategoryRecord = EcomCategory & { supplierId: number; priority: number };

export type ProductRecord = Omit<EcomProduct, 'category'> & {
  supplierId: number;
  status: 'available' | 'unavailable';
  category: EcomCategory;
};

/** Each organisation with a market has one. */
export const suppliers = new Table<EcomSupplier>(71);

export const categories = new Table<CategoryRecord>(801);

/** `primary_image` is a stored path here; the app gets a full address. */
export const products = new Table<ProductRecord>(5001);

const stockOf = (variant: EcomVariant) => variant.ecom_warehouse_variants?.balance ?? 0;

type Ordered = { product_id: number; product_variant_id: number; price: number; qty: number };

/**
 * Finds what an order's line wants to buy. Refuses it if the price isn't the present one, or if
 * there isn't enough in stock.
 */
export const offerOf = (supplierId: number, line: Ordered) => {
  const product = products.byId(line.product_id);
  const variant = product?.variants.find(({ id }) => id === line.product_variant_id);
  if (!product || !variant || product.supplierId !== supplierId)
    throw refusal(404, { message: 'No such product at this supplier' });
  if (product.status !== 'available' || stockOf(variant) < line.qty)
    throw refusal(409, { message: 'Not enough in stock' });
  if (variant.price !== line.price) throw refusal(409, { message: 'The price has changed' });
  return { product, variant };
};

/** Takes ordered units out of the warehouse; a cancelled order puts them back with a negative `count`. */
export const takeFromStock = (variant: EcomVariant, count: number) => {
  variant.ecom_warehouse_variants = { balance: stockOf(variant) - count };
};
