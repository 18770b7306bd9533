/*
 * Sets two editors of one record against each other in real browser pages and checks whose text
 * survives. In the first test a tab holds unsaved text in five forms while a second tab of the
 * same session saves another field of each. In the second, two signed-in doctors edit the same
 * field, with a lost answer and a late refusal thrown in. The proof is read from input values
 * after a form is opened again, so the order of opening, filling and saving is what matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, signInOn, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { openScreen, opens } from './openScreen.ts';
import { routeParams } from './routeParams.ts';
import { button } from './seen.ts';

const { signIn, control, address, ask } = journeys();

const CIRCLE = 8501;

/** What the doctor changes in each form, and what is changed in another tab */
const forms = [
  ['CarePlanEdit', 'Điều trị', 'Bệnh khác', 'Cập nhật'],
  ['EditCircle', 'Tên Circle', 'Mô tả', 'Lưu'],
  ['CreateSchedule', 'Tiêu đề', 'Mô tả', 'Sửa'],
  ['AccountDetail', 'Địa chỉ', 'Lĩnh vực nổi bật', 'Cập nhật'],
  ['EditAddress', 'Họ và Tên', 'Địa chỉ cụ thể', 'Lưu'],
] as const;

/**
 * Playwright matches names by substring unless `exact` is set, so 'Địa chỉ' would also find 'Địa
 * chỉ cụ thể'. The visibility filter leaves out fields of screens that are still mounted but
 * hidden.
 */
const field = (page: Page, name: string) =>
  page.getByRole('textbox', { name, exact: true }).filter({ visible: true });

test('what waited for the next sign-in undoes nothing that was saved meanwhile', async () => {
  const page = await signIn();
  const other = await page.context().newPage();
  await other.goto(address());
  await other.getByRole('tablist').waitFor();
  const range = `circle_id=${CIRCLE}&from_date=${Date.now()}&to_date=0&page_num=1&page_size=1`;
  const [session] = await ask(`api/go/circle/schedule/list?${range}`);

  const open = async (tab: Page, route: (typeof forms)[number][0]) => {
    // The later key wins over the one spread in before it, so CreateSchedule opens the schedule
    // fetched above.
    const params = {
      ...(await routeParams(address())),
      CreateSchedule: { circle_id: CIRCLE, schedule_id: session.id },
    };
    await openRoute(tab, route, params[route]);
    await opens(tab, route);
  };
  const save = async (tab: Page, name: string, route: string) => {
    await button(tab, name).click();
    // A form counts as saved once it is no longer the open screen; the route in the message tells
    // which of the five failed.
    assert.ok(await until(async () => (await openScreen(tab)).name !== route), route);
  };

  // Nothing is saved here: opening the next form leaves the typed text behind.
  for (const [route, own] of forms) {
    await open(page, route);
    await field(page, own).fill('Của tôi');
  }
  for (const [route, , theirs, saveText] of forms) {
    await open(other, route);
    await field(other, theirs).fill('Ở thẻ khác');
    await save(other, saveText, route);
  }
  // The session ends only after the other tab has saved, since those saves need it.
  await control('expire-session', { email: 'doctor@zeva.test' });
  await other.reload();
  const alert = page.getByRole('alertdialog').filter({ hasText: 'Hết phiên làm việc' });
  await alert.getByRole('button').click();
  await signInOn(page, 'doctor@zeva.test');

  for (const [route, own, theirs, saveText] of forms) {
    await open(page, route);
    // The first round sees both texts side by side before saving, the second opens the form again
    // to see that both were kept.
    for (const isSaved of [false, true]) {
      if (isSaved) await open(page, route);
      assert.equal(await field(page, own).inputValue(), 'Của tôi', route);
      assert.equal(await field(page, theirs).inputValue(), 'Ở thẻ khác', route);
      if (!isSaved) await save(page, saveText, route);
    }
  }
});

test('two doctors change one plan on a bad line: each hears of the other once, and no text is lost', async () => {
  const [page, colleague] = await Promise.all([signIn(), signIn('lan.pham@zeva.test')]);
  const open = async (doctor: Page) => {
    const { CarePlanEdit } = await routeParams(address());
    await openRoute(doctor, 'CarePlanEdit', CarePlanEdit);
    await opens(doctor, 'CarePlanEdit');
  };
  const cure = field(page, 'Điều trị');
  const update = button(page, 'Cập nhật');
  const dialog = page.getByRole('alertdialog');
  const answer = (name: string) => dialog.getByRole('button', { name, exact: true }).click();
  const isLeft = () => until(async () => (await openScreen(page)).name !== 'CarePlanEdit');

  // Both forms are open before either doctor saves, so the second save is bound to meet the first.
  await Promise.all([open(page), open(colleague)]);
  await cure.fill('Ăn nhạt');
  await field(colleague, 'Điều trị').fill('Tăng liều');
  await button(colleague, 'Cập nhật').click();
  assert.ok(await until(async () => (await openScreen(colleague)).name !== 'CarePlanEdit'));

  await update.click();
  await dialog.getByText('“Tăng liều”').waitFor();
  await control('lose-answer', { path: 'api/go/person-disease' });
  // Listening starts before the click that sends the request, or a quick failure would be missed.
  const lost = page.waitForEvent('requestfailed');
  await answer('Dùng của tôi');
  await lost;
  await cure.fill('Ăn nhạt, đi bộ');
  await update.click();
  // The form closes without a further answer in the dialog, so the colleague's change isn't
  // brought up a second time.
  assert.ok(await isLeft());

  // What is refused after he has left the form waits behind what he has typed there since.
  const isRefused = Promise.withResolvers<void>();
  // The reply is held until `isRefused` resolves, which lets the doctor leave, come back and type
  // before the refusal lands.
  await page.route('**/api/go/person-disease', async (route) => {
    await isRefused.promise;
    await route.fulfill({ status: 422, json: {} });
  });
  await open(page);
  assert.equal(await cure.inputValue(), 'Ăn nhạt, đi bộ');
  await cure.fill('Uống nhiều nước');
  await update.click();
  await page.goBack();
  await open(page);
  await cure.fill('Ngủ sớm');
  isRefused.resolve();
  await dialog.getByText('Chưa lưu được').waitFor();
  await answer('OK');
  // From here on saving reaches the server again.
  await page.unroute('**/api/go/person-disease');
  assert.equal(await cure.inputValue(), 'Ngủ sớm');
  await update.click();
  assert.ok(await isLeft());
  await open(page);
  // The refused text comes back only after the newer one has been saved, so neither replaced the
  // other.
  assert.equal(await cure.inputValue(), 'Uống nhiều nước');
});
