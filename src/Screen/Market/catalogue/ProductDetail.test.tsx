/*
 * Walks through the product screen with a stubbed server and reads the stored cart to see what
 * each button has put there.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import type { EcomProduct } from '../../../api/records/market';
import { changeLanguage } from '../../../i18n/i18n';
import { openScreen } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { Constant } from '../../../utils/Constant';
import { parseLines } from '../cart/lines';
import ProductDetail from './ProductDetail';

jest.mock('../../../Components/pictures/PictureViewer', () => ({ PictureViewer: () => null }));

const box = {
  id: 5,
  price: 90_000,
  ecom_unit: { name: 'Hộp' },
  ecom_warehouse_variants: { balance: 9 },
};
const vitamin = { id: 1, slug: 'vitamin', name: 'Vitamin', variants: [box] } as EcomProduct;

it('has the goods in the cart once when they are first bought now and then added', async () => {
  await changeLanguage('en');
  const getProductDetail = async () => ({ status: 200, data: vitamin });
  await openScreen(ProductDetail, { getProductDetail }, { slug: vitamin.slug });
  const inCart = async () =>
    parseLines(await AsyncStorage.getItem(Constant.MARKETPLACE_CART))[0]?.cart.quantity;
  await press('button', 'Choose to buy');
  await press('radio', 'Hộp');
  // The string merely gives two rounds: the quantity goes from 1 to 3.
  for (const _ of 'ab') await press('button', 'One more');
  await press('button', 'Buy now');
  await press('button', 'Add to Cart');
  // Had buying now filled the cart as well, this would be 6.
  expect(await inCart()).toBe(3);
  // Unit and quantity aren't chosen again, so the sheet must have kept them: 3 in the cart and 3
  // more make 6.
  await press('button', 'Choose to buy');
  await press('button', 'Add to Cart');
  expect(await inCart()).toBe(6);
});
