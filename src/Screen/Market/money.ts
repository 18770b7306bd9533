import type { EcomPointBalance, EcomVariant } from '../../api/records/market';
import type { Dong } from '../../api/records/values';
import { numberWithCommas } from '../../utils/numbers';

/** 1200000 → 1,200,000đ, and no price → 0đ */
export const moneyText = (amount?: Dong | null) => `${numberWithCommas(Number(amount ?? 0))}đ`;

/** "85,000đ / Hộp" */
export const unitPriceText = (variant?: Pick<EcomVariant, 'price' | 'ecom_unit'>) =>
  `${moneyText(variant?.price)} / ${variant?.ecom_unit?.name ?? ''}`;

/** "x3 Hộp" */
export const quantityText = (quantity: number, unit?: string | null) =>
  `x${quantity} ${unit ?? ''}`.trimEnd();

/** Points with what they are worth: "9 điểm ~ 9,000đ" */
export const pointsText = (points: number, rate: EcomPointBalance['exchange_rate']) =>
  `${numberWithCommas(points)} điểm ~ ${moneyText(points * rate)}`;

/** What `Market.point` and other counted words take for their plural. */
export const pluralOf = (count = 0) => ({ plural: count > 1 ? 's' : '' });
