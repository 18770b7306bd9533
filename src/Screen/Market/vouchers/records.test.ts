/*
 * Pins down which state a voucher gets at a fixed time and how its value is written.
 */
import type { Voucher } from '../../../api/records/vouchers';
import { findingOf, valueText } from './records';

const NOW = 1000;
const campaign = { name: 'Tết', start_date: 500, end_date: 1500 };
/**
 * Valid at `NOW`, as 500 < 1000 < 1500, and not yet used. Each row below changes just what its
 * state depends on.
 */
const voucher = { id: 1, code: 'A', is_redeemed: 0, campaign } as Voucher;

// The early and the expired voucher are also redeemed, which proves that dates are checked before
// use. 1001 and 999 miss `NOW` by one millisecond.
test.each([
  ['success', {}],
  ['success', { campaign: { ...campaign, end_date: undefined } }],
  ['isUse', { is_redeemed: 1 }],
  ['isEarly', { is_redeemed: 1, campaign: { ...campaign, start_date: 1001 } }],
  ['isExpired', { is_redeemed: 1, campaign: { ...campaign, end_date: 999 } }],
  ['notFound', { id: undefined }],
  ['notFound', { campaign: undefined }],
])('a voucher counts as %s with %j', (state, changes) => {
  expect(findingOf({ ...voucher, ...changes } as Voucher, NOW).state).toBe(state);
});

test('a value is an amount or a share', () => {
  const values = [
    [1, 50_000],
    [2, 10],
    [2, 7.5],
    [3, 10],
    [1, undefined],
  ];
  expect(
    values.map(([voucher_type, voucher_value]) =>
      valueText({ name: '', voucher_type, voucher_value } as Voucher['group']),
    ),
  ).toEqual(['50.000đ', '10%', '7.5%', '', '']);
});
