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
    const params = {
      ...(await routeParams(address())),
      CreateSchedule: { circle_id: CIRCLE, schedule_id: session.id },
    };
    await openRoute(tab, route, params[route]);
    await opens(tab, route);
  };
  const save = async (tab: Page, name: string, route: string) => {
    await button(tab, name).click();
    assert.ok(await until(async () => (await openScreen(tab)).name !== route), route);
  };

  for (const [route, own] of forms) {
    await open(page, route);
    await field(page, own).fill('Của tôi');
  }
  for (const [route, , theirs, saveText] of forms) {
    await open(other, route);
    await field(other, theirs).fill('Ở thẻ khác');
    await save(other, saveText, route);
  }
  await control('expire-session', { email: 'doctor@zeva.test' });
  await other.reload();
  const alert = page.getByRole('alertdialog').filter({ hasText: 'Hết phiên làm việc' });
  await alert.getByRole('button').click();
  await signInOn(page, 'doctor@zeva.test');

  for (const [route, own, theirs, saveText] of forms) {
    await open(page, route);
    for (const isSaved of [false, true]) {
      if (isSaved) await open(page, route);
      assert.equal(await field(page, own).inputValue(), 'Của tôi', route);
      assert.equal(await field(page, theirs).inputValue(), 'Ở thẻ khác', route);
      if (!isSaved) await save(page, saveText, route);
    }
  }
});
