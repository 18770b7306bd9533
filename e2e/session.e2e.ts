import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, signInOn } from './app.ts';

const { signIn, control } = journeys();

const stored = (page: Page) => page.evaluate(() => ({ ...localStorage }));

/** Asked until the phone has told the server its push token. */
const push = async (page: Page, email: string, title: string) => {
  const message = { notification: { title }, data: { class: 'Any' } };
  for (let tries = 0; tries < 50; tries += 1) {
    const isSent = await control('push', { email, how: 'front', message }).then(
      () => true,
      () => false,
    );
    if (isSent) return true;
    await page.waitForTimeout(50);
  }
  return false;
};

test('after a sign-out the phone belongs to whoever signs in next', async () => {
  const page = await signIn('conference@zeva.test');
  assert.equal(await push(page, 'conference@zeva.test', 'Cho người trước'), true);
  await page.getByRole('alert').getByText('Cho người trước').waitFor();
  const session = await stored(page);
  assert.ok(session.AUTH_STACK, 'the meeting room finds the session');
  assert.doesNotMatch(JSON.stringify(session), /jwtToken/);

  await page.getByRole('tab', { name: 'Tài khoản' }).click();
  await page.getByRole('button', { name: 'Đăng xuất' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Xác nhận' }).click();
  await page.getByLabel('Địa chỉ email').waitFor();
  assert.equal((await stored(page)).AUTH_STACK, undefined);

  await signInOn(page, 'hospital@zeva.test');
  await page.getByRole('tab', { name: 'BAĐT' }).waitFor();
  assert.equal(await push(page, 'hospital@zeva.test', 'Cho người sau'), true);
  await page.getByRole('alert').getByText('Cho người sau').waitFor();
  assert.equal(await push(page, 'conference@zeva.test', 'Đến muộn'), false);
});
