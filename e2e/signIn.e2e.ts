/*
 * Checks how a session begins, lasts and ends, and what the doctor sees when something is in the
 * way. A page from openPhone starts at the sign-in form, while one from signIn is already past it.
 * Reloading the page plays the part of a restart, since it drops what is in memory and keeps the
 * browser's storage. The later tests disturb the network, the storage or the session, and then
 * look for the way back to a working app.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys, signInOn, submitSignIn } from './app.ts';

const { openPhone, signIn, control, address } = journeys();

test('a doctor signs in and finds the app again after a restart', async () => {
  const page = await openPhone();
  await page.getByLabel('Địa chỉ email').fill('doctor@zeva.test');
  await page.getByLabel('Mật khẩu', { exact: true }).fill('zeva-sandbox');
  // The terms have to be accepted before the button works; a later test leaves this step out and
  // is refused.
  await page.getByRole('checkbox', { name: /Điều khoản dịch vụ/ }).click();
  await page.getByRole('button', { name: 'Đăng nhập' }).click();
  await page.getByRole('tab', { name: 'HSSK' }).waitFor();

  await page.reload();
  await page.getByRole('tablist').waitFor();
});

test('a wrong password leaves the address for another try', async () => {
  const page = await openPhone({ language: 'en' });
  await submitSignIn(page, 'doctor@zeva.test', 'wrong');
  const alert = page.getByRole('alertdialog');
  await alert.getByText('Please check your email and password!').waitFor();
  await alert.getByRole('button').click();

  assert.equal(await page.getByLabel('Email').inputValue(), 'doctor@zeva.test');
  // Only the password is entered again. The rest of the form has to be as the first try left it,
  // or Enter would not get the doctor in.
  await page.getByLabel('Password', { exact: true }).fill('zeva-sandbox');
  await page.keyboard.press('Enter');
  await page.getByRole('tablist').waitFor();
});

test('nobody gets in without accepting the terms', async () => {
  const page = await openPhone({ language: 'en' });
  // The listener is set before anything is typed, so a request sent early would be caught as well.
  // The list is read only once the refusal is on the screen, and is narrowed to /api/ because the
  // page may still load files of its own.
  const requests: string[] = [];
  page.on('request', (request) => requests.push(request.url()));
  await page.getByLabel('Email').fill('doctor@zeva.test');
  await page.getByLabel('Password', { exact: true }).fill('zeva-sandbox');
  await page.getByRole('button', { name: 'Log in' }).click();
  await page
    .getByRole('alertdialog')
    .getByText(/agree with ZEVA's Terms/)
    .waitFor();
  assert.deepEqual(
    requests.filter((url) => url.includes('/api/')),
    [],
  );
});

test('the chosen language stays after a restart, without a bare key', async () => {
  const page = await openPhone();
  await page.getByRole('button', { name: /Chọn ngôn ngữ/ }).click();
  await page.getByRole('radio', { name: 'Français' }).click();
  await page.getByRole('button', { name: 'Se connecter' }).waitFor();

  await page.reload();
  await page.getByRole('button', { name: 'Se connecter' }).waitFor();
  assert.equal(await page.locator('html').getAttribute('lang'), 'fr');
  await page.getByRole('button', { name: 'Mot de passe oublié ?' }).click();
  await page.getByRole('button', { name: 'Envoyer' }).waitFor();
  // Looks for a translation key shown in place of its text: letters, a dot, small letters and then
  // a capital, with no space between. "signIn.forgotPassword" would be found, an ordinary end of a
  // sentence would not.
  assert.doesNotMatch(await page.locator('body').innerText(), /\b[A-Za-z]+\.[a-z]+[A-Z]/);
});

test('without a network the sign-in says so and keeps the address', async () => {
  const page = await openPhone({ language: 'en' });
  // The form must be there before the network goes, as an offline page could not load the rest of
  // itself.
  await page.getByRole('checkbox').waitFor();
  await page.context().setOffline(true);
  // Set up before the form is sent. It makes sure that the message follows a request that was
  // really tried and failed.
  const failed = page.waitForEvent('requestfailed', (request) => /auth\/login/.test(request.url()));
  await submitSignIn(page, 'doctor@zeva.test');
  await failed;
  await page.getByRole('status').waitFor();
  assert.equal(await page.getByLabel('Email').inputValue(), 'doctor@zeva.test');
  await page.context().setOffline(false);
  await page.getByLabel('Password', { exact: true }).fill('zeva-sandbox');
  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByRole('tablist').waitFor();
});

test('what was stored and can no longer be read leads to the sign-in', async () => {
  const page = await signIn();
  // A page without the app, which would store it all again.
  await page.goto(`${address()}/sandbox/controls`);
  await page.evaluate(() => {
    // The keys stay and only their values are spoilt. The string ends inside an open quote and
    // brace, so parsing it as JSON throws.
    for (const key of Object.keys(localStorage)) localStorage.setItem(key, '{"broken');
  });
  await page.goto(address());
  await page.getByRole('button', { name: 'Đăng nhập' }).waitFor();
  await signInOn(page, 'doctor@zeva.test');
});

test('a start without the back end catches up when the network is back', async () => {
  const page = await signIn('hospital@zeva.test');
  await page.getByRole('tab', { name: 'BAĐT' }).waitFor();
  // Only the back end is cut off. The app's own files still load, which the reload on the next
  // line needs and which going offline would prevent.
  await page.route('**/api/**', (route) => route.abort());
  await page.reload();
  await page.getByRole('tab', { name: 'BAĐT' }).waitFor();
  await page.getByText(/^Vui lòng kiểm tra kết nối/).waitFor();
  await page.unroute('**/api/**');
  // Requests can pass again by now, but the app has to learn of it: going offline and online gives
  // it a change of connection to react to.
  await page.context().setOffline(true);
  await page.getByText('Không có kết nối mạng').waitFor();
  await page.context().setOffline(false);
  // The number must begin with 1 to 9, so "( 12" is found and "( 0" is not. The wait therefore
  // ends only when real counts have arrived.
  await page.getByRole('button', { name: /^Kết quả khám bệnh \( [1-9]/ }).waitFor();
});

test('an expired session leads every tab back to the sign-in, as often as it happens', async () => {
  const page = await signIn('doctor@zeva.test', { language: 'en' });
  // A second page in the same context shares the storage of the first, so it is signed in without
  // a form.
  const other = await page.context().newPage();
  await other.goto(page.url());
  // The second round shows that the message comes again after it has been closed once. It begins
  // by waiting for the other page's tabs, though only the first page signs in: that sign-in has to
  // reach both.
  for (const _ of [1, 2]) {
    await other.getByRole('tab').first().waitFor();
    // Else it may hear of it first, and the reloaded one just begins at the sign-in.
    await other.route('**/api/**', () => {});
    await control('expire-session', { email: 'doctor@zeva.test' });
    await page.reload();
    for (const tab of [page, other]) {
      const alert = tab.getByRole('alertdialog');
      await alert.getByText('Token expiration! Please log in again').waitFor();
      await alert.getByRole('button').click();
    }
    await other.unroute('**/api/**');
    await signInOn(page, 'doctor@zeva.test');
  }
});

test('a server that never answers holds up nobody who is signed in', async () => {
  const page = await signIn('doctor@zeva.test');
  // A handler that neither continues nor aborts leaves the request open for good. The app gets no
  // error to react to, so the tabs have to appear without waiting for an answer.
  await page.route('**/api/**', () => {});
  await page.reload();
  await page.getByRole('tablist').waitFor();
});
