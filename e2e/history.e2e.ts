import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from './app.ts';
import { navigatorOf, openRoute } from './appObjects.ts';
import { openScreen, opens } from './openScreen.ts';

const { signIn, signInAnew } = journeys();

test("the browser's back button goes back one screen at a time", async () => {
  const page = await signInAnew('conference@zeva.test');
  const steps = () => page.evaluate(() => history.length);
  const tab = (name: string) => page.getByRole('tab', { name });
  const before = await steps();

  await tab('Tài khoản').click();
  await page.getByRole('button', { name: 'Thông tin cá nhân' }).click();
  const detail = page.getByRole('button', { name: 'Cập nhật' });
  await detail.waitFor();
  assert.equal(await steps(), before + 2);

  await page.goBack();
  await detail.waitFor({ state: 'detached' });
  assert.equal(await tab('Tài khoản').getAttribute('aria-selected'), 'true');

  // A step taken with the app's own button is one that the browser has taken too.
  await page.getByRole('button', { name: 'Thông tin cá nhân' }).click();
  await page.getByRole('button', { name: 'Quay lại' }).click();
  await detail.waitFor({ state: 'detached' });
  await page.goBack();
  await page.waitForFunction(
    () => !document.querySelector('[role=tab][aria-selected=true]')?.textContent?.includes('Tài'),
  );
});

test("the browser's back button still works after more screens than its history holds", async () => {
  const page = await signIn();
  await (await navigatorOf(page)).evaluate((navigator) => {
    for (let depth = 1; depth <= 55; depth += 1)
      navigator?.navigate('UTDDetail', { slug: 'tang-huyet-ap', depth });
  });
  await opens(page, 'UTDDetail');
  await openRoute(page, 'ChatStack');
  const { name } = await openScreen(page);
  assert.notEqual(name, 'UTDDetail');
  await openRoute(page, 'AppointmentScreen');
  await opens(page, 'AppointmentScreen');
  await page.waitForTimeout(500);
  await page.goBack();
  await opens(page, name);
});
