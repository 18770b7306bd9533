import type {
  EcomCategory,
  EcomPointBalance,
  EcomProduct,
  EcomVariant,
} from '../../api/records/market';
import { numberWithCommas } from '../../utils/counts';
import { moneyText } from '../../utils/money';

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

/** "85,000đ / Hộp" */
export const unitPriceText = (variant?: Pick<EcomVariant, 'price' | 'ecom_unit'>) =>
  `${moneyText(variant?.price)} / ${variant?.ecom_unit?.name ?? ''}`;

/** "x3 Hộp" */
export const quantityText = (quantity: number, unit?: string | null) =>
  `x${quantity} ${unit ?? ''}`.trimEnd();

/** Points with what they are worth: "9 điểm ~ 9,000đ" */
export const pointsText = (points: number, rate: EcomPointBalance['exchange_rate']) =>
  `${numberWithCommas(points)} điểm ~ ${moneyText(points * rate)}`;
