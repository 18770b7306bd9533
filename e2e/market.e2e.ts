/*
 * Drives the shop's screens in a browser page and compares what they show with the orders the back
 * end holds. withInCart and buyNow bring a signed-in doctor to the point where a test begins, and
 * control makes the back end change an offer or lose an answer. Tests that check how many orders
 * were placed compare with the number at their start, so earlier orders don't disturb them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import type { EcomOrder } from '../src/api/records/market.ts';
import { journeys, signInOn } from './app.ts';
import { openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';
import { button } from './seen.ts';

const { signIn, control, ask } = journeys();

const VITAMIN = 'Vitamin D3 1000 IU';
const FOLIC_ACID = 'Acid folic 5 mg';

const text = (page: Page, words: string | RegExp) =>
  page.getByText(words).filter({ visible: true }).first();
/**
 * Has no first(), so filling or reading it fails when two quantity fields are visible. The tests
 * use it with a single product in the cart.
 */
const quantity = (page: Page) =>
  page.getByRole('textbox', { name: 'Số lượng' }).filter({ visible: true });
/**
 * The count is of products, not units: with two units of one product the label says 1.
 */
const cartOf = (page: Page, count: number) => button(page, `Giỏ hàng: ${count}`);

const openProduct = async (page: Page, name: string) => {
  await button(page, 'Tìm kiếm').click();
  await page.getByLabel('Nhập tên sản phẩm').fill(name);
  await button(page, 'Tìm kiếm').click();
  // The label may go on after the name, so only its start is compared. The name is used as a
  // pattern, unescaped.
  await button(page, new RegExp(`^${name}`)).click();
  await button(page, 'Chọn mua').click();
  await page.getByRole('radio').first().check();
};

/** With so many units of a product in the cart, on the product's page */
const withInCart = async (page: Page, name: string, count: number) => {
  await button(page, 'Chợ nội bộ').click();
  await openProduct(page, name);
  await quantity(page).fill(String(count));
  await button(page, 'Thêm vào giỏ').click();
  await text(page, 'Thêm vào giỏ thành công').waitFor();
};

const answer = async (page: Page, words: string) => {
  const dialog = page.getByRole('alertdialog');
  await dialog.getByText(words).waitFor();
  // The dialog must have exactly one button, or the click fails.
  await dialog.getByRole('button').click();
};

/** What the back end has of the sample doctor's latest orders */
const orders = async (): Promise<EcomOrder[]> => {
  // Ten minutes in milliseconds, by the clock of the test process, which a changed clock in the
  // page doesn't touch.
  const since = Date.now() - 10 * 60_000;
  return (await ask(`api/go/ecom/orders/my?supplier_id=71&status=1&from_date=${since}`)) ?? [];
};

test('a doctor fills his cart and orders with cash, once for all his taps', async () => {
  const before = (await orders()).length;
  const page = await signIn();
  await withInCart(page, VITAMIN, 2);
  await cartOf(page, 1).click();
  await button(page, 'Mua hàng').click();
  await text(page, 'Quận 5, TP. Hồ Chí Minh').waitFor();
  await text(page, '290,000đ').waitFor();
  await button(page, 'Mua hàng').dblclick();

  const { orderId } = await opens(page, 'OderDetail');
  // The first entry is taken for the new order and the rest for the old ones. With 2 orders
  // before, a double tap that ordered twice would leave 3 in older instead of 2.
  const [order, ...older] = await orders();
  assert.equal(older.length, before);
  assert.equal(order?.id, orderId);
  assert.equal(order?.org_service_transaction.price, 290_000);
  await page.goBack();
  await text(page, 'Danh sách trống').waitFor();
});

test('who buys now pays what he has seen, once, and keeps what was in his cart', async () => {
  const before = (await orders()).length;
  const page = await signIn();
  await withInCart(page, FOLIC_ACID, 2);
  await button(page, 'Chọn mua').click();
  await quantity(page).fill('3');
  // Listening starts before the tap so that a quick answer isn't missed. It is awaited before the
  // price changes below, or the page might load the new price at once and have no change to
  // report.
  const offer = page.waitForResponse(/ecom\/products\/[^?]+$/);
  await button(page, 'Mua ngay').click();
  await text(page, '114,000đ').waitFor();
  await offer;

  // Three left are just enough for this order, now at 3 × 40,000 = 120,000, and leave none for the
  // two in the cart.
  await control('shop-offer', { product: FOLIC_ACID, price: '40000', balance: '3' });
  await button(page, 'Mua hàng').click();
  await answer(page, 'Giá hoặc tình trạng hàng vừa thay đổi');
  await text(page, 'Giá mới, trước đây 38,000đ').waitFor();
  await text(page, '120,000đ').waitFor();
  assert.equal((await orders()).length, before);

  await control('lose-answer', { path: 'orders/create' });
  await button(page, 'Mua hàng').click();
  await answer(page, 'Chưa rõ đơn hàng đã được đặt hay chưa');
  // The order that has arrived is found, even though the price has changed again and it took the
  // last units.
  await control('shop-offer', { product: FOLIC_ACID, price: '41000' });
  await button(page, 'Mua hàng').click();
  await button(page, 'Xem đơn đã đặt').click();
  await opens(page, 'OderDetail');
  const [order, ...older] = await orders();
  assert.equal(older.length, before);
  assert.equal(order?.order_items[0]?.qty, 3);

  // Buying now must leave the cart alone: it still holds 2. Those are sold out by now, so ordering
  // them adds nothing to the count.
  await openRoute(page, 'MarketCart');
  assert.equal(await quantity(page).inputValue(), '2');
  await button(page, 'Mua hàng').click();
  await text(page, 'Hết hàng').waitFor();
  await button(page, 'Mua hàng').click();
  await answer(page, 'Có sản phẩm đã hết hàng');
  assert.equal((await orders()).length, before + 1);
});

/**
 * Goes past the cart with the quantity the page offers, and returns once the delivery address is
 * shown, so that the order can be placed.
 */
const buyNow = async (page: Page, name: string) => {
  await button(page, 'Chợ nội bộ').click();
  await openProduct(page, name);
  await button(page, 'Mua ngay').click();
  await text(page, 'Quận 5, TP. Hồ Chí Minh').waitFor();
};

test('an order without an answer is found after a restart, whatever the phone’s clock says', async () => {
  const before = (await orders()).length;
  const page = await signIn();
  // Puts the page's clock ten minutes ahead, and the reload starts the app with it. The phone's
  // time for the order then differs from the back end's by about that much.
  await page.clock.install({ time: Date.now() + 10 * 60_000 });
  await page.reload();
  await buyNow(page, VITAMIN);
  await control('lose-answer', { path: 'orders/create' });
  await button(page, 'Mua hàng').click();
  await answer(page, 'Chưa rõ đơn hàng đã được đặt hay chưa');

  // Drops what the page had in memory, so the unanswered order has to be found without it.
  await page.reload();
  await buyNow(page, VITAMIN);
  await button(page, 'Mua hàng').click();
  await text(page, /^Bạn đã đặt 1 .* lúc .* giao đến 201 Nguyễn Chí Thanh/).waitFor();
  assert.equal((await orders()).length, before + 1);
  await button(page, 'Đặt thêm đơn mới').click();
  await opens(page, 'OderDetail');
  assert.equal((await orders()).length, before + 2);
});

test('who pays and closes the page himself isn’t told that it failed', async () => {
  const page = await signIn();
  await buyNow(page, 'Que thử thai');
  await button(page, /^Phương thức thanh toán/).click();
  await page.getByRole('radio', { name: /ONEPAY/ }).click();
  await button(page, 'Áp dụng').click();
  const opening = page.waitForEvent('popup');
  await button(page, 'Mua hàng').click();
  const gateway = await opening;
  await button(gateway, /xác nhận sau/).waitFor();
  // Reports the payment from inside the gateway's page without leaving it. As the window is then
  // closed, the shop's page has to learn the result without being led back from there.
  await gateway.evaluate(async () => {
    const body = new FormData();
    body.append('outcome', 'late');
    await fetch(location.href, { method: 'POST', body });
  });
  await gateway.close();

  await text(page, /^Đang chờ kết quả thanh toán/).waitFor();
  assert.equal(await button(page, /^(Hủy đơn hàng|Thanh toán Online)$/).count(), 0);
  await answer(page, 'Thanh toán thành công');
  await text(page, 'Đã thanh toán').waitFor();
});

const signOut = async (page: Page) => {
  await openRoute(page, 'AccountScreen');
  await button(page, 'Đăng xuất').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Xác nhận' }).click();
  await page.getByLabel('Địa chỉ email').waitFor();
};

test('a cart outlives a restart; other shops and other doctors don’t see it', async () => {
  const page = await signIn();
  await withInCart(page, VITAMIN, 2);
  await cartOf(page, 1).waitFor();
  await page.reload();
  await button(page, 'Chợ nội bộ').click();
  await cartOf(page, 1).click();
  assert.equal(await quantity(page).inputValue(), '2');
  // The product has to stay in the cart while 0 stands in the field, and a 2 typed after it has to
  // mean 2, not 20. Two presses on plus then make 4 units: 4 × 145,000 = 580,000.
  await quantity(page).fill('0');
  await quantity(page).pressSequentially('2');
  for (const _ of [3, 4]) await button(page, 'Thêm một').click();
  await text(page, '580,000đ').waitFor();

  await page.goBack();
  await page.goBack();
  const main = button(page, 'Khoa Nội – Bệnh viện Đa khoa Minh Tâm');
  await main.click();
  await page.getByRole('radio').last().click();
  await button(page, 'Xác nhận').click();
  // Until the old name is gone, the app may still be in the former shop, whose cart isn't empty.
  await main.waitFor({ state: 'hidden' });
  await button(page, 'Chợ nội bộ').click();
  await button(page, 'Giỏ hàng').click();
  await text(page, 'Danh sách trống').waitFor();

  await signOut(page);
  await signInOn(page, 'lan.pham@zeva.test');
  await button(page, 'Chợ nội bộ').click();
  await button(page, 'Giỏ hàng').waitFor();
  assert.equal(await cartOf(page, 1).count(), 0);
});

test('an order goes where the doctor lives now, also when the line is slow', async () => {
  const page = await signIn();
  await buyNow(page, VITAMIN);
  await openRoute(page, 'MarketAddress');
  await button(page, /Đây là địa chỉ mặc định/).click();
  await page.getByLabel('Địa chỉ cụ thể').fill('7 Hùng Vương');
  await button(page, 'Lưu').click();
  await text(page, /^7 Hùng Vương/).waitFor();

  const held = Promise.withResolvers<void>();
  // Holds back the request that the address depends on. Ordering meanwhile has to ask for an
  // address instead of using the former one.
  await page.route(/ecom\/customer\?/, async (route) => {
    await held.promise;
    await route.continue();
  });
  await openRoute(page, 'MarketDetail');
  await openProduct(page, VITAMIN);
  await button(page, 'Mua ngay').click();
  await button(page, 'Mua hàng').click();
  await text(page, 'Vui lòng chọn thông tin nhận hàng!').waitFor();
  held.resolve();
  await text(page, /^7 Hùng Vương/).waitFor();
});
