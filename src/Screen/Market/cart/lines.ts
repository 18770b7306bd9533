import type { EcomOrder, EcomProduct, EcomVariant } from '../../../api/records/market';
import type { Dong, Id } from '../../../api/records/values';
import { withNumbers } from '../../../api/tidyFields';
import { JsonString } from '../../../utils/text';
import { type CartLine, hasEnough } from '../records';

/** The cart holds one line for each variant, the newest first. */
export const idOf = ({ cart }: CartLine) => cart.variant.id;

export const isSelected = ({ cart }: CartLine) => Number(cart.selected) === 1;

/** What can be ordered of the cart: a selected line may hold no units. */
export const orderedLines = (lines: CartLine[]) =>
  lines.filter((line) => isSelected(line) && line.cart.quantity > 0);

/** Nothing stored, or nothing readable, is an empty cart. */
export const parseLines = (text: string | null): CartLine[] => {
  const lines = withNumbers(JsonString(text));
  return Array.isArray(lines) ? lines : [];
};

const amountOf = ({ cart }: CartLine): Dong => cart.quantity * Number(cart.variant.price);

export const sumOf = (lines: CartLine[]) => lines.reduce((sum, line) => sum + amountOf(line), 0);

export const totalOf = (lines: CartLine[]) => sumOf(lines.filter(isSelected));

export const lineOf = (product: EcomProduct, variant: EcomVariant, quantity: number): CartLine => ({
  product,
  cart: { selected: true, quantity, variant },
});

const withCart = (line: CartLine, changes: Partial<CartLine['cart']>): CartLine => ({
  ...line,
  cart: { ...line.cart, ...changes },
});

const changeLine = (lines: CartLine[], id: Id, change: (line: CartLine) => CartLine) =>
  lines.map((line) => (idOf(line) === id ? change(line) : line));

/**
 * Adds to the line of the same variant, or puts a new line in front. Whoever `isBack` from the checkout
 * wants the same, now bought at once or not: that takes the place of what the purchase has left there.
 */
export const addLine = (lines: CartLine[], added: CartLine, isBack = !!added.cart.boughtNow) => {
  const isThere = lines.some((line) => idOf(line) === idOf(added));
  if (!isThere) return [added, ...lines];
  const { quantity, boughtNow } = added.cart;
  return changeLine(lines, idOf(added), (line) => {
    const left = (isBack && line.cart.boughtNow) || 0;
    return withCart(line, { quantity: line.cart.quantity - left + quantity, boughtNow });
  });
};

export const selectLines = (lines: CartLine[], ids: Id[], selected: boolean) =>
  lines.map((line) => (ids.includes(idOf(line)) ? withCart(line, { selected }) : line));

export const changeQuantity = (lines: CartLine[], id: Id, change: (quantity: number) => number) =>
  changeLine(lines, id, (line) =>
    withCart(line, { quantity: change(line.cart.quantity), boughtNow: undefined }),
  );

export const removeLines = (lines: CartLine[], ids: Id[]) =>
  lines.filter((line) => !ids.includes(idOf(line)));

/** As many units of the lines as an order holds */
export const linesIn = ({ order_items: items }: EcomOrder, lines: CartLine[]) =>
  lines.flatMap((line) => {
    const item = items.find(
      ({ product, variants }) =>
        product?.slug === line.product.slug &&
        variants.ecom_unit?.name === line.cart.variant.ecom_unit?.name,
    );
    return item ? [withCart(line, { quantity: item.qty })] : [];
  });

/** What is left when some lines were ordered: units that the doctor has added meanwhile stay. */
export const withoutOrdered = (lines: CartLine[], ordered: CartLine[]) =>
  ordered
    .reduce(
      (rest, line) => changeQuantity(rest, idOf(line), (now) => now - line.cart.quantity),
      lines,
    )
    .filter((line) => line.cart.quantity > 0 || !ordered.some((one) => idOf(one) === idOf(line)));

/** Changes the unit of a line. If another line has this unit already, the two are merged. */
export const changeVariant = (lines: CartLine[], id: Id, variant: EcomVariant) => {
  if (id === variant.id) return lines;
  const other = lines.find((line) => idOf(line) === variant.id);
  return changeLine(removeLines(lines, [variant.id]), id, (line) =>
    withCart(line, {
      variant,
      selected: isSelected(line) || (!!other && isSelected(other)),
      quantity: line.cart.quantity + (other?.cart.quantity ?? 0),
      boughtNow: undefined,
    }),
  );
};

/**
 * The line with its present price and stock. `product` is null if the shop no longer sells it, and
 * undefined until that is known.
 */
export const currentLine = (line: CartLine, product?: EcomProduct | null) => {
  if (product === undefined) return line;
  const variant = product?.variants.find(({ id }) => id === idOf(line));
  const soldOut = { ...line.cart.variant, ecom_warehouse_variants: { balance: 0 } };
  return withCart(line, { variant: variant ?? soldOut });
};

/** Whether the doctor would get the same for the same money. */
export const isSameOffer = (one: CartLine[], other: CartLine[]) =>
  one.every((line, index) => {
    const now = other[index];
    return (
      !!now &&
      Number(line.cart.variant.price) === Number(now.cart.variant.price) &&
      hasEnough(line) === hasEnough(now)
    );
  });
