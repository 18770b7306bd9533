import type { EcomProduct, EcomVariant } from '../../../api/records/market';
import type { CartLine } from '../records';
import {
  addLine,
  changeQuantity,
  changeVariant,
  currentLine,
  lineOf,
  parseLines,
  removeLines,
  selectLines,
  totalOf,
  withoutOrdered,
} from './lines';

const variant = (id: number, price: number, balance = 9): EcomVariant => ({
  id,
  price,
  ecom_unit: { name: `unit ${id}` },
  ecom_warehouse_variants: { balance },
});
const box = variant(1, 50_000);
const strip = variant(2, 6_000);
const gloves = { id: 10, slug: 'gloves', variants: [box, strip] } as EcomProduct;
const masks = { id: 20, slug: 'masks', variants: [variant(3, 30_000)] } as EcomProduct;

const line = (id: number, quantity: number, selected = true): CartLine => {
  const product = id === 3 ? masks : gloves;
  const [unit] = product.variants.filter((one) => one.id === id);
  return selectLines(
    [lineOf(product, unit as EcomVariant, quantity)],
    [id],
    selected,
  )[0] as CartLine;
};
/** "2×5" is variant 2, five times; a minus marks what isn't selected. */
const short = (lines: CartLine[]) =>
  lines
    .map(({ cart }) => `${cart.selected ? '' : '-'}${cart.variant.id}×${cart.quantity}`)
    .join(' ');

const lines = [line(1, 2), line(3, 1, false)];

const buyNow = (lines: CartLine[], quantity: number) => {
  const { product, cart } = line(1, quantity);
  return addLine(lines, { product, cart: { ...cart, boughtNow: quantity } });
};

test.each<[string, CartLine[], string]>([
  ['a new line stands first and is selected', addLine(lines, line(2, 4)), '2×4 1×2 -3×1'],
  ['more of a line leaves it unselected in its place', addLine(lines, line(3, 4)), '1×2 -3×5'],
  ['what is bought at once joins what waits', buyNow(lines, 3), '1×5 -3×1'],
  ['bought at once again it waits once', buyNow(buyNow(lines, 3), 4), '1×6 -3×1'],
  [
    'after an order it waits anew',
    buyNow(withoutOrdered(buyNow(lines, 3), [line(1, 3)]), 3),
    '1×5 -3×1',
  ],
  ['a quantity changes alone', changeQuantity(lines, 1, (now) => now + 1), '1×3 -3×1'],
  ['a line goes', removeLines(lines, [1]), '-3×1'],
  ['what was ordered goes', withoutOrdered(lines, [line(1, 2)]), '-3×1'],
  ['what was added since stays', withoutOrdered(lines, [line(1, 1), line(2, 1)]), '1×1 -3×1'],
  ['another unit takes the place of the old one', changeVariant(lines, 1, strip), '2×2 -3×1'],
  ['the same unit changes nothing', changeVariant(lines, 1, box), '1×2 -3×1'],
  [
    'a unit that another line holds joins both, selected if one was',
    changeVariant([line(2, 5), ...lines.slice(1), line(1, 2, false)], 1, strip),
    '-3×1 2×7',
  ],
])('%s', (_, result, expected) => expect(short(result)).toBe(expected));

test('only selected lines count in the total', () => {
  expect(totalOf(lines)).toBe(100_000);
  expect(totalOf(selectLines(lines, [1, 3], true))).toBe(130_000);
  expect(totalOf(selectLines(lines, [1, 3], false))).toBe(0);
});

test.each([null, '', 'x{', '{"a":1}'])('%j is an empty cart', (text) =>
  expect(parseLines(text)).toEqual([]),
);

test.each<[string, EcomProduct | null | undefined, number, number]>([
  ['not asked yet', undefined, 50_000, 9],
  ['dearer and scarce', { ...gloves, variants: [variant(1, 55_000, 1)] }, 55_000, 1],
  ['no longer sold in this unit', { ...gloves, variants: [strip] }, 50_000, 0],
  ['no longer known', null, 50_000, 0],
])('a line as the shop sells it now: %s', (_, product, price, balance) =>
  expect(currentLine(line(1, 2), product).cart).toMatchObject({
    quantity: 2,
    variant: { price, ecom_warehouse_variants: { balance } },
  }),
);

test('what a former version has stored with texts for numbers is still on sale', () => {
  const [stored] = parseLines(JSON.stringify([line(1, 2)]).replaceAll('"id":1,', '"id":"1",'));
  expect(stored && currentLine(stored, gloves).cart.variant).toEqual(box);
});
