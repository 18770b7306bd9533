import { numberWithCommas } from './counts';

/** An amount in dong: 1500000 → 1.500.000. Without `noSuffix` it counts thousands of dong. */
export const VNDCurrencyFormat = (amount: number | string, noSuffix = false) => {
  if (Number(amount) === 0) return 0;
  const sign = Number(amount) < 0 ? '-' : '';
  const grouped = String(amount)
    .replace(/^-/, '')
    .replace(/(?<=.)(?=(.{3})+$)/g, '.');
  return `${sign}${grouped}${noSuffix ? '' : '.000'}`;
};

/** There are no parts of a dong, but taxes and discounts leave some. */
const inDong = (amount?: number | null) => Math.round(Number(amount ?? 0));

/** What a visit, a service or a bed costs: 150.000 VNĐ */
export const priceText = (price: number | null | undefined, currency = ' VNĐ') =>
  VNDCurrencyFormat(inDong(price), true) + currency;

/** In the shop: 1,200,000đ, and no price is 0đ. */
export const moneyText = (amount?: number | null) => `${numberWithCommas(inDong(amount))}đ`;
