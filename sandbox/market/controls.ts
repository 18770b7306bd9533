import { addControl } from '../controls.ts';
import { refusal } from '../router.ts';
import { products } from './catalogue.ts';
import { cancelOrder, orders } from './orders.ts';

addControl({
  name: 'shop-cancels',
  title: 'The shop cancels an order that it hasn’t begun with',
  fields: { code: 'DH6001' },
  run: ({ code }) => {
    const order = orders.rows.find((one) => one.order_code === code);
    if (!order) throw refusal(404, { message: `No order ${code}` });
    cancelOrder(order);
  },
});

addControl({
  name: 'shop-offer',
  title: 'A product of the shop gets another price or stock; an empty field leaves it as it is',
  fields: { product: 'Vitamin D3 1000 IU', price: '150000', balance: '' },
  run: ({ product: name, price, balance }) => {
    const product = products.rows.find((one) => one.name === name);
    const [variant] = product?.variants ?? [];
    if (!variant) throw refusal(404, { message: `No product ${name}` });
    if (price) variant.price = Number(price);
    if (balance) variant.ecom_warehouse_variants = { balance: Number(balance) };
  },
});
