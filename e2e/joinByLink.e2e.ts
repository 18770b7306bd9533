/*
 * Checks how a doctor enters a conference room by link or by code. The test stores an admission in
 * the app through admit, joins with the app's own link, and follows the camera and microphone
 * switches from the settings through the preview into the room. Afterwards it enters again without
 * a preview, and finally scans a foreign code.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { objectWith, openRoute } from './appObjects.ts';
import { showCode } from './camera.ts';
import { openDevicesOf } from './roomMedia.ts';
import { button, text } from './seen.ts';

const { signIn, address } = journeys();

const ROOM = {
  room_id: 'conference-8605',
  role: 'panelist',
  circleId: 8605,
  circleName: 'Hội trường B',
};

/**
 * These types describe only the part of the app's objects that the test calls.
 */
type Entrance = {
  backEnd: () => { postTokenLiveCircle: (place: object) => Promise<{ token: string }> };
};
type Storage = { secretStorage: { setItem: (key: string, value: string) => Promise<void> } };

/** Lets the doctor into a room as the conference does, but opens no screen. */
const admit = async (page: Page) => {
  // The callback runs in the page and can't see this module's variables, so ROOM is handed over as
  // an argument.
  const token = await (await objectWith<Entrance>(page, 'backEnd')).evaluate(
    async (api, place) => (await api?.backEnd().postTokenLiveCircle(place))?.token,
    ROOM,
  );
  const room = JSON.stringify({ ...ROOM, room_token: token });
  await (await objectWith<Storage>(page, 'secretStorage')).evaluate(
    (storage, room) => storage?.secretStorage.setItem('VIDEO_CONFERENCE_ROOM', room),
    room,
  );
};

/**
 * The state is part of the search, so waiting for the switch also waits until it is on or off as
 * given.
 */
const device = (page: Page, name: string, checked: boolean) =>
  page.getByRole('switch', { name, checked }).filter({ visible: true });

const leave = async (page: Page) => {
  await button(page, 'Rời hội thảo').click();
  // The confirmation has a button of the same name, and the last one in the document is taken.
  await button(page, 'Rời hội thảo').last().click();
  await button(page, 'Join Now').waitFor();
};

test('a link leads past the mirror into the room that the doctor was let into', async () => {
  const page = await signIn(undefined, { permissions: ['camera', 'microphone'] });
  await openRoute(page, 'QRCodeScreen');
  const field = page.getByRole('textbox', { name: 'Joining Link' });
  // The field already holds a link that fits this server, which is kept before the field is
  // overwritten.
  const ownLink = await field.inputValue();
  const refuses = async () => {
    await page.getByRole('alertdialog', { name: 'Error' }).getByText('Invalid URL').waitFor();
    await button(page, 'OK').click();
  };

  await field.fill('Hội trường B');
  // Words that are no link keep the button disabled, whereas a link to a foreign site is refused
  // only after the tap.
  assert.ok(await button(page, 'Join Now').isDisabled());
  await field.fill('https://example.com/streaming/meeting/abc-def-ghi');
  await button(page, 'Join Now').click();
  await refuses();

  await button(page, 'Room Settings').click();
  // Finding the switch checked shows that video starts muted by default. This tap turns that off,
  // so the camera is on in the preview while the microphone is still off.
  await page.getByRole('switch', { name: 'Join with Muted Video', checked: true }).click();
  await button(page, 'Đóng').last().click();

  // The blank and the line break stand for what is easily copied along with a link.
  await field.fill(` ${ownLink}\n`);
  await admit(page);
  await button(page, 'Join Now').click();
  await text(page, 'Tham luận viên').waitFor();
  await page.locator('video').waitFor();
  await device(page, 'Camera', true).waitFor();
  await device(page, 'Micro', false).click();
  await button(page, 'Tham gia').click();

  await button(page, 'Người tham dự').waitFor();
  await device(page, 'Camera', true).waitFor();
  await device(page, 'Micro', true).waitFor();
  await leave(page);
  // The devices may be released a little after the room has closed, so the count is asked
  // repeatedly until it is zero.
  assert.ok(await until(async () => (await openDevicesOf(page)) === 0));

  // The microphone was switched on for that room only, so the next one begins muted. Without a
  // preview, it opens at once.
  await button(page, 'Room Settings').click();
  await page.getByRole('switch', { name: 'Join with Muted Audio', checked: true }).waitFor();
  await page.getByRole('switch', { name: 'Skip Preview' }).click();
  await button(page, 'Đóng').last().click();
  // The admission is stored anew before the second entry, as it was before the first.
  await admit(page);
  await button(page, 'Join Now').click();
  await button(page, 'Người tham dự').waitFor();
  await device(page, 'Micro', false).waitFor();
  await leave(page);

  await showCode(page, address(), 'foreign');
  await button(page, 'Scan QR Code').click();
  await refuses();
  await button(page, 'Join Now').waitFor();
});
