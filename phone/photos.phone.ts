/*
 * Sends photos and papers from a phone's chat and checks that they survive a lost network or the
 * end of the app. Where it matters that they arrive, a colleague looks for them in a browser; the
 * phone's folder shows what is kept meanwhile.
 */
import assert from 'node:assert/strict';
import { existsSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import { journeys } from '../e2e/app.ts';
import { phones } from './phones.ts';

const { address, signIn: signInBrowser } = journeys();
const { signIn } = phones(address);

test('a doctor sends a colleague a photo that his phone shows him, and a paper after an update', async () => {
  const phone = await signIn('doctor@zeva.test', 'ios');
  const colleague = await signInBrowser('lan.pham@zeva.test');
  await phone.press(/^Chat/);
  await phone.press(/^Phạm Thị Ngọc Lan/);
  await phone.press(/^Đính kèm/);
  await phone.press(/^Ảnh: photo.png/);
  await phone.press(/^Đóng/);
  await phone.press(/^Gửi$/);
  await colleague.getByRole('tab', { name: /^Chat/ }).click();
  await colleague.getByRole('button', { name: /^Nguyễn Minh Anh/ }).click();
  await colleague.getByRole('button', { name: 'Ảnh: photo.png' }).waitFor();

  // The paper is chosen without a network and sent only after the restart, so the app has to bring
  // it back from what it stored.
  phone.setOnline(false);
  await phone.press(/^Đính kèm/);
  await phone.press(/^Tệp/);
  await phone.sees('Kết quả 1.pdf');
  phone.setInFront(false);
  await phone.restart();
  await phone.press(/^Chat/);
  phone.setOnline(true);
  await phone.press(/^Phạm Thị Ngọc Lan/);
  await phone.press(/^Gửi$/);
  await colleague.getByText('Kết quả 1.pdf').waitFor();
});

test('a photo that waits for a network lies sealed on the phone until it has been sent', async () => {
  const phone = await signIn('doctor@zeva.test', 'android');
  const colleague = await signInBrowser('duc.tran@zeva.test');
  await phone.press(/^Chat/);
  await phone.press(/^Trần Anh Đức/);
  phone.setOnline(false);
  await phone.press(/^Đính kèm/);
  await phone.press(/^Ảnh: photo.png/);
  await phone.press(/^Đóng/);
  await phone.press(/^Gửi$/);
  // Reads the folder afresh at each call, so it can be polled. It lists every file below a
  // `chat-files` folder, sealed or not.
  const kept = () =>
    readdirSync(phone.handset.folder, { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile() && /chat-files/.test(entry.parentPath))
      .map((entry) => join(entry.parentPath, entry.name));
  // The app must not be closed before the sealed copy is written, or nothing would be left to
  // send.
  await phone.until(() => kept().some((path) => path.endsWith('.sealed')));
  // A PNG file has the letters PNG in its first bytes, so a sealed copy that contained them would
  // be the plain photo. Once the other files are deleted, the photo can only come from the sealed
  // ones.
  await phone.close();
  // The phone may empty its cache at any time.
  for (const path of kept())
    if (path.endsWith('.sealed')) assert.ok(!readFileSync(path).includes('PNG'));
    else rmSync(path);

  phone.open();
  await phone.press(/^Chat/);
  phone.setOnline(true);
  await colleague.getByRole('tab', { name: /^Chat/ }).click();
  await colleague.getByRole('button', { name: /^Nguyễn Minh Anh/ }).click();
  await colleague.getByRole('button', { name: 'Ảnh: photo.png' }).waitFor();
  // The colleague may see the photo before the phone has cleared up, hence the wait.
  await phone.until(() => kept().length === 0);
});

test('a photo is there though Android has ended the app behind its camera', async () => {
  const phone = await signIn('doctor@zeva.test', 'android');
  const openChat = async () => {
    await phone.press(/^Chat/);
    await phone.press(/^Phạm Thị Ngọc Lan/);
  };
  await openChat();
  await phone.fill(/^Gửi tin nhắn/, 'Vết mổ sáng nay');
  await phone.press(/^Đính kèm/);
  // Has to be set before the camera opens, as it bears on what happens behind it.
  phone.handset.isShortOfMemory = true;
  await phone.press(/^Chụp ảnh/);
  phone.setInFront(false);
  // The picture must be on the disk before the restart, else there would be none to find.
  await phone.until(() => existsSync(phone.handset.place('cache', 'ImagePicker', 'taken.jpeg')));
  await phone.restart();
  await openChat();
  // The text typed before the camera opened has to come back along with the photo.
  await phone.sees('Vết mổ sáng nay');
  await phone.press(/^Gửi$/);
  await phone.sees('taken.jpg');
});
