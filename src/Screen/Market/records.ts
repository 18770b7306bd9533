import type { EcomCategory, EcomProduct, EcomVariant } from '../../api/records/market';

/** One unit of a product in the cart, as both were when the doctor put it there. */
export type CartLine = {
  product: EcomProduct;
  cart: { selected: boolean; quantity: number; variant: EcomVariant };
};

/** A group of products; an empty `tagId` stands for all. */
export type TagItem = { tagId: string; title: string };

/** What a list of results begins with. */
export type ProductSearch = {
  keyword?: string;
  categoryId?: EcomCategory['id'];
  tagItem?: TagItem;
};

/** The unit whose price and name stand for the product; nothing when it isn't sold. */
export const firstVariant = ({ variants }: Pick<EcomProduct, 'variants'>) => variants?.[0];

type Stocked = Pick<EcomVariant, 'ecom_warehouse_variants'>;

export const stockOf = (variant?: Stocked) => variant?.ecom_warehouse_variants?.balance ?? 0;

export const isInStock = (variant?: Stocked) => stockOf(variant) > 0;

export const hasEnough = ({ cart }: CartLine) => stockOf(cart.variant) >= cart.quantity;
