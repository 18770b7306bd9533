import type { EcomAddress, EcomProduct } from '../../../api/records/market';
import { moneyText } from '../../../utils/money';
import { pointsText } from '../records';
import { lineOf } from './lines';
import { orderBodyOf, pointsFor } from './records';

const worth1000 = (available_balance: number) => ({ available_balance, exchange_rate: 1000 });

test.each<[string, number, number | undefined, boolean, number]>([
  ['pay all of it, rounded to whole points', 9400, 10, true, 9],
  ['are just enough', 10_000, 10, true, 10],
  ['are one too few', 10_001, 10, false, 10],
  ['are unknown', 10_000, undefined, false, 0],
  ['have nothing to pay', 0, 10, true, 0],
])('points %s', (_, total, available, isEnough, points) => {
  const balance = available === undefined ? undefined : worth1000(available);
  expect(pointsFor(total, balance)).toMatchObject({ isEnough, points });
});

test('amounts are written as the shop does', () => {
  expect([0, 1000, 1_200_000].map((amount) => moneyText(amount))).toEqual([
    '0đ',
    '1,000đ',
    '1,200,000đ',
  ]);
  expect(pointsText(9, 1000)).toBe('9 điểm ~ 9,000đ');
});

test('an order names buyer and receiver, and the sum of each line', () => {
  const variant = { id: 1, price: 5000, ecom_unit: { name: 'Hộp' } };
  const address = { id: 7, name: 'Lan', phone: '0903123456', address: '5 Lê Lợi', city: 'Huế' };
  const body = orderBodyOf({
    lines: [lineOf({ id: 10 } as EcomProduct, variant, 3)],
    address: { ...address, email: 'lan@zeva.test', default: 2 } satisfies EcomAddress,
    doctor: { user_id: 1001, name: 'Anh' },
    supplierId: 71,
    method: 1,
    points: 0,
    at: new Date(5),
  });
  expect(JSON.parse(JSON.stringify(body))).toEqual({
    notes: '',
    voucher_code: '',
    points: 0,
    payment_method: 1,
    order_date: 5,
    order_by: 1001,
    supplier_id: 71,
    order_contact: [
      { name: 'Anh', address1: '', type: 1 },
      {
        id: 7,
        name: 'Lan',
        phone: '0903123456',
        email: 'lan@zeva.test',
        address1: 'Huế',
        address2: '5 Lê Lợi',
        type: 2,
      },
    ],
    order_items: [
      {
        product_id: 10,
        product_variant_id: 1,
        supplier_id: 71,
        price: 5000,
        qty: 3,
        total_amount: 15_000,
        type: 2,
      },
    ],
  });
});
