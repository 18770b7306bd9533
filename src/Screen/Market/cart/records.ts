import type { Me } from '../../../api/records/account';
import type { EcomAddress, EcomOrderBody, EcomPointBalance } from '../../../api/records/market';
import type { Dong, Id } from '../../../api/records/values';
import type { TextKey } from '../../../i18n/textKey';
import { type CartLine, hasEnough, isInStock } from '../records';
import { isSameOffer } from './lines';

/** What a sum costs in points, which pay for a whole order or for nothing of it */
export const pointsFor = (total: Dong, balance?: EcomPointBalance) => {
  const { available_balance: available = 0, exchange_rate: rate = 0 } = balance ?? {};
  const isEnough = !!balance && available * rate >= total;
  const points = isEnough && rate > 0 ? Math.round(total / rate) : available;
  return { isEnough, points: total > 0 ? points : 0, rate };
};

/** Why an order can't be placed. The doctor must have seen its present prices. */
export const obstacleIn = (seen: CartLine[], now: CartLine[]): TextKey | undefined => {
  if (!isSameOffer(seen, now)) return 'Market.payment.offerChanged';
  if (!now.every(({ cart: { variant } }) => isInStock(variant))) return 'Market.payment.soldOut';
  return now.every(hasEnough) ? undefined : 'Market.payment.tooFew';
};

type Buyer = Partial<Pick<Me, 'user_id' | 'name' | 'phone'>> & { user?: Partial<Me['user']> };

type Order = {
  lines: CartLine[];
  address: EcomAddress;
  doctor: Buyer;
  supplierId: Id;
  method: EcomOrderBody['payment_method'];
  points: number;
  at: Date;
};

const contactsOf = (doctor: Buyer, { id, name, phone, city, address, email }: EcomAddress) =>
  [
    {
      name: doctor.name,
      phone: doctor.phone,
      address1: '',
      address2: doctor.user?.address,
      email: doctor.user?.email,
      type: 1,
    },
    { id, name, phone, address1: city, address2: address, email, type: 2 },
    // Fields that the doctor's profile lacks aren't sent.
  ] as EcomOrderBody['order_contact'];

const orderItemsOf = (lines: CartLine[], supplier_id: Id): EcomOrderBody['order_items'] =>
  lines.map(({ product, cart: { quantity, variant } }) => {
    const price = Number(variant.price);
    return {
      price,
      product_id: product.id,
      product_variant_id: variant.id,
      qty: quantity,
      supplier_id,
      total_amount: quantity * price,
      type: 2,
    };
  });

export const orderBodyOf = (order: Order): EcomOrderBody => ({
  notes: '',
  order_by: order.doctor.user_id ?? 0,
  order_contact: contactsOf(order.doctor, order.address),
  payment_method: order.method,
  order_date: order.at.getTime(),
  order_items: orderItemsOf(order.lines, order.supplierId),
  supplier_id: order.supplierId,
  voucher_code: '',
  points: order.points,
});
