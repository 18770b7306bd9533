import type { EcomCategory, EcomProduct, EcomVariant } from '../../api/records/market';

/** A line of the cart. The product and its variant are copies from when the doctor added them. */
export type CartLine = {
  product: EcomProduct;
  cart: {
    selected: boolean;
    quantity: number;
    variant: EcomVariant;
    /** How many of them came by "buy now", if that was the last change */
    boughtNow?: number;
  };
};

/** A group of products; an empty `tagId` stands for all. */
export type TagItem = { tagId: string; title: string };

/** What to search for */
export type ProductSearch = {
  keyword?: string;
  categoryId?: EcomCategory['id'];
  tagItem?: TagItem;
};

/** The variant whose price and unit are shown for the product, if it is sold at all */
export const firstVariant = ({ variants }: Pick<EcomProduct, 'variants'>) => variants?.[0];

type Stocked = Pick<EcomVariant, 'ecom_warehouse_variants'>;

export const stockOf = (variant?: Stocked) => variant?.ecom_warehouse_variants?.balance ?? 0;

export const isInStock = (variant?: Stocked) => stockOf(variant) > 0;

export const hasEnough = ({ cart }: CartLine) => stockOf(cart.variant) >= cart.quantity;
