import type { EcomOrderStatus, EcomPaymentMethod } from '../../src/api/records/market.ts';
import { ago, DAY } from '../clock.ts';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { addresses } from './addresses.ts';
import { products, suppliers } from './catalogue.ts';
import { addOrder } from './orders.ts';
import { movements, POINT_RATE } from './points.ts';
import './samples.ts';

const buyer = accountOf(doctors.anh);
const shop = suppliers.byId(71);
if (!shop) throw new Error('The hospital has no shop');

const home = addresses.add({
  ownerId: buyer.id,
  name: buyer.name,
  phone: '0903123456',
  email: buyer.email,
  default: 1,
  address: '12 Nguyễn Huệ, Bến Nghé',
  city: 'Quận 1, TP. Hồ Chí Minh',
});
addresses.add({
  ...home,
  id: undefined,
  name: 'Trần Thị Mỹ Duyên',
  phone: '02838554137',
  address: 'Nhà thuốc tầng trệt, 201 Nguyễn Chí Thanh',
  city: '',
});
const clinic = addresses.add({
  ...home,
  id: undefined,
  default: 2,
  address: '201 Nguyễn Chí Thanh, Phường 12',
  city: 'Quận 5, TP. Hồ Chí Minh',
});

const contactOf = ({ id, name, phone, email, city, address }: typeof clinic, type: 1 | 2) => ({
  id,
  name,
  phone,
  email,
  type,
  address1: type === 1 ? '' : city,
  address2: address,
});

type Goods = [product: string, quantity: number][];

const goods = {
  gloves: [
    ['Găng tay nitrile không bột cỡ M', 3],
    ['Cồn 70° 500 ml', 2],
    ['Băng cuộn 7 cm × 2 m', 4],
  ],
  strips: [['Que thử đường huyết Lumeka', 2]],
  vitamins: [
    ['Vitamin D3 1000 IU', 2],
    ['Acid folic 5 mg', 1],
  ],
  dressings: [['Gạc tiệt trùng 10 × 10 cm', 10]],
  needles: [['Kim bút tiêm insulin 4 mm', 1]],
  oximeter: [['Máy đo SpO₂ kẹp ngón tay', 1]],
} satisfies Record<string, Goods>;

const linesOf = (wanted: Goods) =>
  wanted.map(([name, qty]) => {
    const product = products.rows.find((one) => one.supplierId === shop.id && one.name === name);
    const variant = product?.variants[0];
    if (!product || !variant) throw new Error(`No product ${name}`);
    return { product, variant, qty };
  });

const placed = (hours: number, method: EcomPaymentMethod, wanted: Goods) => {
  const lines = linesOf(wanted);
  const total = lines.reduce((sum, { variant, qty }) => sum + variant.price * qty, 0);
  return addOrder({
    buyerId: buyer.id,
    supplierId: shop.id,
    payment_method: method,
    lines,
    at: ago(hours),
    contact_order: [contactOf(home, 1), contactOf(clinic, 2)],
    points: method === 3 ? Math.round(total / POINT_RATE) : 0,
  });
};

const sample = (
  hours: number,
  status: EcomOrderStatus,
  method: EcomPaymentMethod,
  wanted: Goods,
) => {
  const order = placed(hours, method, wanted);
  const isPaid = method === 3 || (status === 5 && method === 1) || (status !== 100 && status > 1);
  return Object.assign(order, { status, payment_status: isPaid ? 2 : 1 } as const);
};

const earned = (code: string, points: number, at: string) =>
  movements.add({
    buyerId: buyer.id,
    supplierId: shop.id,
    type: 1,
    point_use: points,
    order_code: code,
    txn_date: at,
  });

// The oldest first, so that the numbers rise with the time.
const everyday = Object.values(goods);
for (const [index, days] of [40, 25, 10, 6, 6, 5, 5, 5, 4, 4, 4, 3, 3, 3, 2].entries()) {
  const wanted = everyday[index % everyday.length] ?? goods.strips;
  const order = sample(days * DAY - index, 5, index === 4 ? 3 : 1, wanted);
  if (index < 10 && index !== 4) earned(order.order_code, 5 + index * 3, order.created_at);
}

sample(5 * DAY, 100, 1, goods.needles);
const discounted = sample(4 * DAY, 4, 2, goods.vitamins);
discounted.voucher_info = { discount_amount: 20_000 };
sample(3 * DAY, 4, 1, goods.strips);
sample(3 * DAY - 5, 3, 2, goods.gloves);
sample(2 * DAY, 2, 1, goods.oximeter);
sample(50, 1, 3, goods.dressings);
sample(28, 1, 2, goods.needles).payment_status = 2;
sample(20, 1, 2, goods.strips);
sample(3, 1, 1, goods.vitamins);

const LOADED = [
  [38 * DAY, 400],
  [20 * DAY, 300],
  [7 * DAY, 150],
] as const;

for (const [hours, points] of LOADED)
  movements.add({
    buyerId: buyer.id,
    supplierId: shop.id,
    type: 4,
    point_use: points,
    create_by_user: { name: 'Phòng Vật tư' },
    txn_date: ago(hours).toISOString(),
  });
