/*
 * Turns a looked-up voucher into one of five findings and writes its dates and value as text. The
 * time is passed in, so the same voucher and time give the same finding.
 */
import type { Milliseconds } from '../../../api/records/values';
import type { Voucher } from '../../../api/records/vouchers';
import { hospitalTime } from '../../../utils/hospitalClock';
import { priceText } from '../../../utils/money';
import { DAY } from '../../../utils/timeFormats';

export const dayText = (date?: Milliseconds) =>
  date ? hospitalTime(new Date(date)).format(DAY) : '';

/** 50000 → 50.000đ, 10 → 10% */
export const valueText = ({ voucher_type, voucher_value }: Voucher['group']) => {
  // Lets 0 through: for type 2 it reads "0%".
  if (typeof voucher_value !== 'number') return '';
  if (voucher_type === 1) return priceText(voucher_value, 'đ');
  return voucher_type === 2 ? `${voucher_value}%` : '';
};

export type VoucherFinding =
  | { state: 'notFound'; voucher?: undefined }
  | { state: 'isEarly' | 'isExpired' | 'isUse' | 'success'; voucher: Voucher };

/** A voucher outside its campaign's dates counts as early or expired, even if it was used. */
export const findingOf = (voucher: Voucher | undefined, now: Milliseconds): VoucherFinding => {
  const { start_date, end_date } = voucher?.campaign ?? {};
  // Both comparisons are strict: with `now` at 1000, a campaign that starts or ends at exactly
  // 1000 is running. A missing date sets no limit on its side.
  if (voucher && start_date && start_date > now) return { state: 'isEarly', voucher };
  if (voucher && end_date && end_date < now) return { state: 'isExpired', voucher };
  // From here on a finding has a voucher with an id and a campaign.
  if (!voucher?.id || !voucher.campaign) return { state: 'notFound' };
  return { state: voucher.is_redeemed === 1 ? 'isUse' : 'success', voucher };
};
