/*
 * Pins down the reckoning of an order's amounts, from its sum and from its lines, and the
 * conditions for paying.
 */
import type { EcomOrder } from '../../../api/records/market';
import { amountsOf, isPayable, rowAmount } from './records';

/**
 * The lines make 2 * 50,000 + 30,000 = 130,000, the same as the price, so amountsOf and rowAmount
 * must agree.
 */
const order = (voucher_info?: EcomOrder['voucher_info']) =>
  ({
    org_service_transaction: { price: 130_000 },
    order_items: [
      { qty: 2, price: 50_000 },
      { qty: 1, price: 30_000 },
    ],
    voucher_info,
  }) as EcomOrder;

// In the last case 131 * 1000 exceeds the total, so the saving is capped at 130,000.
test.each([
  ['nothing', undefined, 0, 130_000],
  ['a discount', { discount_amount: 20_000 }, 20_000, 110_000],
  ['points rounded up', { discount_amount: 131_000, point_use: 131, type: 1000 }, 130_000, 0],
])('what is saved and what is paid add up: %s', (_, voucher, saved, toPay) => {
  expect(amountsOf(order(voucher))).toEqual({ total: 130_000, saved, toPay });
  expect(rowAmount(order(voucher))).toBe(toPay);
});

// Each change breaks one condition alone.
test('a new, unpaid online order can be paid, no other', () => {
  const payable = { status: 1, payment_method: 2, payment_status: 1 } as const;
  const others = [{ status: 2 }, { status: 100 }, { payment_method: 1 }, { payment_status: 2 }];
  expect(isPayable(payable)).toBe(true);
  expect(others.map((change) => isPayable({ ...payable, ...change } as EcomOrder))).toEqual(
    others.map(() => false),
  );
});
