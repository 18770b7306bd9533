/*
 * Signs in as the conference doctor and works through his account tab: language menu, profile
 * form, password form and sign-out. signIn may hand a test the phone that the previous one left,
 * so the language goes back to Vietnamese before the first test ends. The last test changes his
 * password in the shared sandbox, while signIn knows only the default one. Tests that sign him in
 * anew therefore have to come before it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, signInOn, submitSignIn } from './app.ts';
import { button } from './seen.ts';

const { openPhone, signIn } = journeys();

/** For doctors who only attend conferences the account is a tab, once their profile is there. */
const openAccount = (page: Page) =>
  page.getByRole('tab', { name: /^(Tài khoản|Account|Compte)$/ }).click();

/**
 * Fails on dotted camel-case names in the text, as when a translation key shows instead of its
 * words: "menu.logOut" matches as far as "menu.logO".
 */
const expectTidy = async (page: Page) => {
  assert.doesNotMatch(await page.locator('body').innerText(), /\b[A-Za-z]+\.[a-z]+[A-Z]/);
  // 390 is the width of PHONE in app.ts; a translation too long for its row would make the page
  // wider.
  assert.equal(await page.evaluate(() => document.documentElement.scrollWidth), 390);
};

test('the account speaks the language that one chooses in it', async () => {
  const page = await signIn('conference@zeva.test');
  await openAccount(page);
  const menus = [
    ['Việt Nam', 'Thông tin cá nhân', 'Mật khẩu & bảo mật', 'Đăng xuất'],
    ['English', 'Personal Info', 'Password', 'Log out'],
    ['Français', 'Informations personnelles', 'Mot de passe et sécurité', 'Se déconnecter'],
  ];
  for (const [language = '', ...rows] of menus) {
    // Still named in the language chosen before: "Ngôn ngữ" in the first two rounds, "Language" in
    // the third.
    await button(page, /^(Ngôn ngữ|Language|Langue)/).click();
    await page.getByRole('radio', { name: language }).click();
    // expectTidy reads the page once without waiting, so the new language has to be there first.
    for (const row of rows) await button(page, row).waitFor();
    await expectTidy(page);
  }
  await button(page, 'Afficher le code QR').click();
  await page.getByRole('img', { name: 'ZV0502' }).waitFor();
  await button(page, 'Fermer').click({ position: { x: 20, y: 20 } });
  await page.getByRole('img', { name: 'ZV0502' }).waitFor({ state: 'detached' });
  await button(page, /^Langue/).click();
  await page.getByRole('radio', { name: 'Việt Nam' }).click();
});

test('a doctor changes his profile and picture and finds both after a restart', async () => {
  const page = await signIn('conference@zeva.test');
  await openAccount(page);
  await button(page, 'Thông tin cá nhân').click();
  await page.getByLabel('Số điện thoại').fill('0912345678');
  const choosePicture = async (file: string) => {
    // Waiting begins before the click, or the event could pass unnoticed. The await comes after
    // it, since the chooser opens only then.
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Đổi ảnh đại diện').click();
    await (await chooser).setFiles(file);
  };
  await choosePicture('package.json');
  const alert = page.getByRole('alertdialog');
  await alert.getByText('Chỉ hỗ trợ định dạng file JPG, JPEG, PNG').waitFor();
  await alert.getByRole('button').click();
  await choosePicture('assets/icon.png');
  await page.locator('img[src^="blob:"]').waitFor({ state: 'attached' });
  await button(page, 'Cập nhật').click();
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();

  // Empties the page's memory, so number and picture must come from what was saved.
  await page.reload();
  await openAccount(page);
  await page.getByText('0912345678').waitFor();
  const picture = page.locator('img[src*="/storage/avatars/"]').first();
  await picture.waitFor({ state: 'attached' });
  // naturalWidth is 0 until the picture has loaded, hence decode() first. It counts the file's own
  // pixels, not the size on screen.
  const width = await picture.evaluate(async (image: HTMLImageElement) => {
    await image.decode();
    return image.naturalWidth;
  });
  assert.equal(width, 900, 'made smaller before it was sent');
});

test('a new password holds after signing out and in', async () => {
  const page = await signIn('conference@zeva.test');
  await openAccount(page);
  await button(page, 'Mật khẩu & bảo mật').click();
  await page.getByLabel('Mật khẩu hiện tại').fill('wrong-one');
  // Without exact, this name would also match the field "Nhập lại mật khẩu mới", which contains
  // it.
  await page.getByLabel('Mật khẩu mới', { exact: true }).fill('new-secret');
  await page.getByLabel('Nhập lại mật khẩu mới').fill('new-secret');
  await button(page, 'Cập nhật').click();
  const alert = page.getByRole('alertdialog');
  await alert.getByText('Mật khẩu cũ không chính xác!').waitFor();
  await alert.getByRole('button').click();
  // Only this field is filled again: the refusal has to leave the new password in the other two.
  await page.getByLabel('Mật khẩu hiện tại').fill('zeva-sandbox');
  await button(page, 'Cập nhật').click();

  await button(page, 'Đăng xuất').click();
  await alert.getByRole('button', { name: 'Hủy' }).click();
  await button(page, 'Đăng xuất').click();
  await alert.getByRole('button', { name: 'Xác nhận' }).click();
  await page.getByLabel('Địa chỉ email').waitFor();

  await signInOn(page, 'conference@zeva.test', 'new-secret');
  const other = await openPhone();
  // Uses the default password, which must be refused by now. signInOn would wait for the tabs in
  // vain.
  await submitSignIn(other, 'conference@zeva.test');
  await other.getByRole('alertdialog').waitFor();
});
