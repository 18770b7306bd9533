/*
 * Uses the app with the keyboard alone where it can, and checks where the focus goes when screens,
 * lists, dialogs and menus open and close. The helper focused names the element that has the
 * focus, and until repeats a question where the focus or title may follow a little later.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';
import { button, chooseDate, goBack, tab } from './seen.ts';

const { signIn, address } = journeys();

const focused = (page: Page) =>
  page.evaluate(() => {
    const element = document.activeElement;
    // An empty label falls through to the text as well, which is why this isn't the ?? operator.
    // Without either, the name is empty.
    return element?.getAttribute('aria-label') || element?.textContent || '';
  });

test('the keyboard reaches what is in sight only, and goes on where it was', async () => {
  const page = await signIn();
  const patients = button(page, /Bệnh nhân$/);
  await patients.focus();
  await page.keyboard.press('Enter');
  await opens(page, 'PatientAddScreen');
  assert.ok(await until(async () => (await page.title()) === 'Thêm mới bệnh nhân – ZEVA Pro'));
  assert.ok(await until(async () => (await focused(page)) === 'Thêm mới bệnh nhân'));
  await goBack(page);
  await opens(page, 'WorkspaceScreen');
  assert.match(await focused(page), /Bệnh nhân$/);
  assert.equal(await page.title(), 'ZEVA Pro');
  // Covered screens may stay in the document, so only visible headings count, and those with a
  // level of their own are left out.
  const titles = page.locator('h1:not([aria-level]):visible');
  assert.deepEqual(await titles.allTextContents(), ['Xin chào']);

  await tab(page, 'Home').focus();
  // The arrow moves the focus within the row of tabs, and Space then opens the focused one.
  for (const key of ['ArrowRight', 'Space']) await page.keyboard.press(key);
  await button(page, /^Khoa Nội tiết/).waitFor();
  const reached = new Set<string>();
  // Twenty steps backwards collect the names of all stops on the way. The checks below need to
  // know only whether a name came up, not in what order.
  for (let step = 0; step < 20; step += 1) {
    await page.keyboard.press('Shift+Tab');
    reached.add(await focused(page));
  }
  assert.ok([...reached].some((name) => /^Xem thông tin/.test(name)));
  assert.ok(!reached.has('Home'), 'the tabs are one stop');
  assert.ok(![...reached].some((name) => /Bệnh nhân$/.test(name)), 'the home page is covered');
});

test('whoever is faster with Tab than a list with its rows waits for them', async () => {
  const page = await signIn();
  await openRoute(page, 'RoomBedScreen');
  const rows = button(page, /Phòng \d+/);
  await rows.first().focus();
  const drawn = await rows.count();
  // The presses are sent without waiting for each other, to get ahead of the drawing. With 12 rows
  // drawn there are 17 presses, five more than there are rows.
  await Promise.all(Array.from({ length: drawn + 5 }, () => page.keyboard.press('Tab')));
  const isInNextRow = async () => /Phòng \d+/.test(await focused(page));
  // Both must hold: further rows were drawn, and the focus is on a row instead of having left the
  // list.
  assert.ok(await until(async () => (await rows.count()) > drawn && isInNextRow()));

  await openRoute(page, 'WebViewer', { url: `${address()}/storage/logos/minh-tam.png` });
  assert.ok(await until(async () => (await focused(page)) === 'localhost'), 'a page has a name');
});

test('in a window enlarged four times a day can still be chosen', async () => {
  const page = await signIn();
  // A window of 1280 by 1024 enlarged four times has room for 320 by 256.
  await page.setViewportSize({ width: 320, height: 256 });
  await openRoute(page, 'PatientAddScreen');
  await button(page, /^Ngày sinh/).click();
  await chooseDate(page, '26', '05', '1962');
  await button(page, 'Xong').click();
  await button(page, /^Ngày sinh.*1962/).waitFor();
});

test('Escape closes a list of the browser, then the dialog that it belongs to', async () => {
  const page = await signIn();
  await openRoute(page, 'PatientAddScreen');
  await button(page, /^Ngày sinh/).click();
  const done = button(page, 'Xong');
  await page.locator('select').filter({ visible: true }).first().focus();
  await page.keyboard.press('Space');
  // Until the browser has drawn its list
  await page.waitForTimeout(500);
  // The first Escape belongs to the open list of the browser, so the dialog must still be there
  // afterwards. Only the second one closes it.
  await page.keyboard.press('Escape');
  await page.waitForTimeout(500);
  assert.ok(await done.isVisible());
  await page.keyboard.press('Escape');
  await done.waitFor({ state: 'detached' });
});

test('a form that a menu opens begins in its first field, and goes back to where the menu began', async () => {
  const page = await signIn();
  await openRoute(page, 'CircleDocument', { circle_id: 8501 });
  // Pressing a key through the locator focuses the button first, which makes it the place that the
  // focus has to return to.
  await button(page, 'Tải lên tài nguyên').press('Enter');
  await button(page, 'Tạo thư mục').waitFor();
  assert.notEqual(await focused(page), 'Đóng', 'a menu begins at what can be done');
  await button(page, 'Tạo thư mục').focus();
  await page.keyboard.press('Enter');
  assert.ok(await until(async () => (await focused(page)) === 'Tên folder'));
  await page.keyboard.type('Ca bệnh');
  await button(page, 'Tạo mới').press('Enter');
  await button(page, /^Ca bệnh/).waitFor();
  // The form was opened from an entry of the menu, which is closed by now, so the focus goes to
  // the button that opened the menu.
  assert.ok(await until(async () => (await focused(page)) === 'Tải lên tài nguyên'));
});
