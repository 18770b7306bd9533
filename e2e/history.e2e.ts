/*
 * Drives the app in a browser and checks that the browser's history and the app's own navigation
 * stay in step. The tests sign in, open screens by tapping or directly through openRoute, go back
 * with the browser's button or the app's, and then look at which screen, dialog or scroll position
 * is left. One test slows the page's history down to provoke a race between closing one screen and
 * opening the next.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from './app.ts';
import { navigatorOf, openRoute } from './appObjects.ts';
import { openScreen, opens } from './openScreen.ts';
import { button } from './seen.ts';

const { signIn, signInAnew, closePhone } = journeys();

test("the browser's back button goes back one screen at a time", async () => {
  const page = await signInAnew('conference@zeva.test');
  // history.length doesn't shrink on going back, so it is compared only while the test moves
  // forward, and against the count that the sign-in left.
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
  // One step must now leave the tab. Had the app's button left the detail's entry in place, this
  // step would not get past the tab.
  await page.goBack();
  await page.waitForFunction(
    () => !document.querySelector('[role=tab][aria-selected=true]')?.textContent?.includes('Tài'),
  );
});

test("the browser's back button still works after more screens than its history holds", async () => {
  const page = await signIn();
  await (await navigatorOf(page)).evaluate((navigator) => {
    // Chromium keeps 50 entries for a tab, so 55 steps push the oldest ones out. The changing
    // depth gives each step its own parameters.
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

test('whoever comes back to a list finds it where he left it', async () => {
  const page = await signIn('doctor@zeva.test');
  await openRoute(page, 'AppointmentScreen');
  const day = page.getByRole('heading', { name: /Thứ|Chủ nhật/ });
  await day.first().waitFor();
  // The wheel turns whatever lies under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, 1500);
  await page.waitForTimeout(500);
  const place = async () => (await day.last().boundingBox())?.y;
  const before = await place();
  await openRoute(page, 'NotificationTypeScreen');
  await opens(page, 'NotificationTypeScreen');
  await page.goBack();
  await opens(page, 'AppointmentScreen');
  assert.equal(await place(), before);
});

test("the browser's back button closes what lies on top, and asks once about unsaved entries", async () => {
  const page = await signIn();
  await openRoute(page, 'PatientAddScreen');
  const name = page.getByLabel('Họ và Tên');
  await name.fill('Lý Thị Mơ');
  await page.getByRole('button', { name: /^Ngày sinh/ }).click();
  await page.getByRole('button', { name: 'Xong' }).waitFor();
  // The first step back closes only the date picker. The name is already filled in, yet no
  // question may appear.
  await page.goBack();
  await page.getByRole('button', { name: 'Xong' }).waitFor({ state: 'detached' });
  assert.equal(await page.getByRole('alertdialog').count(), 0);

  await page.goBack();
  await page.getByRole('alertdialog').waitFor();
  // Going back while the question is open counts as staying: the question goes and the entry is
  // kept.
  await page.goBack();
  await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  assert.equal(await name.inputValue(), 'Lý Thị Mơ');
});

/** Runs in the page: the browser goes back late, as on a busy machine, to where it was told to go. */
const slowHistory = () => {
  // The originals are kept before they are replaced, and are called with history as their
  // receiver, without which the browser rejects them.
  const { go, pushState } = history;
  let pushed = 0;
  history.pushState = (...entry) => {
    pushed += 1;
    pushState.apply(history, entry);
  };
  history.go = (steps = 0) => {
    const before = pushed;
    // Entries pushed during the delay are stepped over as well. With go(-1) and one push
    // meanwhile, -1 + 0 - 1 = -2 leads to the entry that was meant at first.
    setTimeout(() => go.call(history, steps + before - pushed), 200);
  };
};

test('whoever closes a screen and opens another at once isn’t led out of the app later', async () => {
  const page = await signIn();
  await page.evaluate(slowHistory);
  await openRoute(page, 'AppointmentScreen');
  await openRoute(page, 'AccountScreen');
  await opens(page, 'AccountScreen');
  await button(page, 'Quay lại').click();
  // Opened without a pause, so that the step back from the tap before can still be pending.
  await openRoute(page, 'NotificationTypeScreen');
  await opens(page, 'NotificationTypeScreen');
  // Longer than the 200 ms delay, so the late step has been taken before the next tap.
  await page.waitForTimeout(500);
  await button(page, 'Quay lại').click();
  await opens(page, 'AppointmentScreen');
  await page.waitForTimeout(500);
  await button(page, 'Quay lại').click();
  await page.waitForTimeout(500);
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  await closePhone(page);
});
