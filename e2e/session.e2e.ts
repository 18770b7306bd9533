import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, signInOn } from './app.ts';

const { signIn, control } = journeys();

const stored = (page: Page) => page.evaluate(() => ({ ...localStorage }));

const push = (email: string, text: string) =>
  control('push', { email, how: 'front', message: { notification: { body: text } } }).then(
    () => true,
    () => false,
  );

/** The phone tells the server its push token a moment after the sign-in. */
const receives = async (page: Page, email: string, text: string) => {
  for (let tries = 0; tries < 100 && !(await push(email, text)); tries += 1)
    await page.waitForTimeout(50);
  await page.getByRole('alert').getByText(text).waitFor();
};

test('after a sign-out the phone belongs to whoever signs in next', async () => {
  const page = await signIn('conference@zeva.test');
  await receives(page, 'conference@zeva.test', 'Cho người trước');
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
  await receives(page, 'hospital@zeva.test', 'Cho người sau');
  assert.equal(await push('conference@zeva.test', 'Đến muộn'), false);
});
