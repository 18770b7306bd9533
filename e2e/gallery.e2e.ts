/*
 * Opens the photos, films, sounds and files of a chat and handles them as fingers would. Most
 * tests go in through openChat, one by a direct route. Swipes and pinches are made by drag, which
 * sends raw touch events, and their effect is read from the counter such as "3 of 6", from an
 * image's box or from the number of open dialogs. As glides and zooms take time, many checks poll
 * with until, and some repeat the gesture at each look.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, signInOn, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { button } from './seen.ts';

const { signIn, signInAnew, control } = journeys();

const openChat = async (page: Page) => {
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await page.getByRole('button', { name: /^Hội chẩn hình ảnh/ }).click();
};

/** What lies over the conversation, the last on top */
const above = (page: Page) => page.getByRole('dialog').last();

type Point = [x: number, y: number];

/** Moves fingers over the screen, each from one point to another. */
const drag = async (page: Page, ...fingers: [from: Point, to: Point][]) => {
  // Playwright's own touchscreen can only tap, so moving fingers go through the DevTools protocol,
  // which ties these tests to Chromium.
  const hand = await page.context().newCDPSession(page);
  // The share is how much of the way each finger has gone: from x 80 to 330, a share of 0.5 gives
  // 205. Without a share the list of points is empty, as touchEnd requires.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', share?: number) =>
    hand.send('Input.dispatchTouchEvent', {
      type,
      touchPoints:
        share === undefined
          ? []
          : fingers.map(([from, to], id) => ({
              id,
              x: from[0] + (to[0] - from[0]) * share,
              y: from[1] + (to[1] - from[1]) * share,
            })),
    });
  await touch('touchStart', 0);
  // Ten small moves, 25 pixels each on a way of 250, let the page see a movement rather than a
  // jump.
  for (let step = 1; step <= 10; step += 1) await touch('touchMove', step / 10);
  await touch('touchEnd');
};

test('a doctor turns, enlarges and chooses the photos of a message, and comes back', async () => {
  const page = await signIn();
  await openChat(page);
  const photo = button(page, /^Ảnh: mri-ban-chan-3/);
  await photo.click();
  // A swipe while it is still coming up would go to the conversation.
  await page.getByText('3 of 6').click({ trial: true });
  // A swipe to the right brings the former photo, from 3 to 2.
  await drag(page, [
    [80, 400],
    [330, 410],
  ]);
  await page.getByText('2 of 6').waitFor();

  const picture = above(page).getByRole('img', { name: 'mri-ban-chan-2.png' });
  const width = async () => (await picture.boundingBox())?.width ?? 0;
  // The width before enlarging, against which the pinch and the later return to normal size are
  // measured.
  const whole = await width();
  // Two fingers go from 40 to 200 pixels apart, five times the distance; more than double the
  // width is enough to pass.
  const pinch = () =>
    drag(
      page,
      [
        [180, 400],
        [100, 400],
      ],
      [
        [220, 400],
        [300, 400],
      ],
    );
  // While the strip still glides, the browser takes two fingers for a scroll; one tries again.
  assert.ok(await until(async () => (await picture.boundingBox())?.x === 0));
  const isEnlarged = async () => {
    await pinch();
    return (await width()) > whole * 2;
  };
  assert.ok(await until(isEnlarged));
  // The browser learns with a frame that it no longer turns the strip. The third begins when that one
  // is on the screen, however busy the machine is.
  for (let frame = 1; frame <= 3; frame += 1)
    await page.evaluate(() => new Promise((go) => requestAnimationFrame(go)));
  // On an enlarged photo the first swipe only moves the picture, so the counter stays at 2. The
  // swipes after it reach the edge and turn to photo 1.
  await drag(page, [
    [80, 400],
    [330, 410],
  ]);
  await page.getByText('2 of 6').waitFor();
  const isAtFormer = async () => {
    await drag(page, [
      [80, 400],
      [330, 410],
    ]);
    return page.getByText('1 of 6').isVisible();
  };
  assert.ok(await until(isAtFormer), 'an enlarged photo is turned from its edge');
  await button(page, 'Ảnh sau').click();
  await page.getByText('2 of 6').waitFor();
  // Left and opened again, the photo is back at its whole width.
  assert.equal(await width(), whole);

  await button(page, 'Ảnh và Video').click();
  // The first photo in the overview is number 6 of 6, so the overview runs from the last to the
  // first.
  await above(page).getByRole('button', { name: 'Ảnh', exact: true }).first().click();
  await page.getByText('6 of 6').waitFor();

  const saved = page.waitForEvent('download');
  await button(page, 'Tải xuống').click();
  assert.match((await saved).suggestedFilename(), /\.png$/);

  const last = above(page).getByRole('img', { name: 'mri-ban-chan-6.png' });
  // The vertical middle stays the same when the picture grows around its centre, so a change of it
  // means that the picture was moved.
  const middle = async () => {
    const { y, height } = (await last.boundingBox()) ?? { y: 0, height: 0 };
    return Math.round(y + height / 2);
  };
  const rest = await middle();
  await last.dblclick();
  await drag(page, [
    [200, 200],
    [205, 660],
  ]);
  assert.equal(await middle(), rest, 'twice as large, it is still lower than the screen');
  // This brings the photo back to its whole size. Only then does the same downward swipe close it,
  // where before it did nothing.
  await last.dblclick();
  await drag(page, [
    [200, 200],
    [205, 660],
  ]);
  assert.ok(await until(async () => (await page.getByRole('dialog').count()) === 0));
  assert.ok(await photo.isVisible());
});

test('who comes to the photos of a chat by a link finds its films among them', async () => {
  const page = await signIn();
  await openRoute(page, 'ChannelImagesScreen', { channelId: 'hinh-anh' });
  await button(page, /^Video, /).click();
  await page.getByText('7 of 13').waitFor();
  const play = above(page).getByRole('button', { name: 'Phát' });
  // A click would scroll to it, and so turn the photos, while the film is only on its way.
  let former: string | undefined;
  // True once two looks in a row find the button at the same place inside the 390 by 844 window.
  // The first look can't succeed, since there is no former place yet; a button out of sight resets
  // the place to undefined.
  const isAtRest = async () => {
    const box = await play.boundingBox();
    const isInSight =
      !!box && box.x > 0 && box.x + box.width < 390 && box.y > 0 && box.y + box.height < 844;
    const place = isInSight ? JSON.stringify(box) : undefined;
    const hasMoved = place !== former;
    former = place;
    return isInSight && !hasMoved;
  };
  assert.ok(await until(isAtRest), 'the film is seen');
  await play.click();
  await above(page).getByText('00:02').waitFor();
  await button(page, 'Ảnh sau').click();
  await page.getByText('8 of 13').waitFor();
  // Turning to the next photo must take the player away, or the film would go on unseen.
  assert.equal(await page.locator('video').count(), 0);

  await button(page, 'Ảnh trước').click();
  await page.locator('video').waitFor();
  await drag(page, [
    [200, 200],
    [205, 660],
  ]);
  assert.ok(await until(async () => (await page.getByRole('dialog').count()) === 0));

  // What is written and taken back meanwhile shows at once, also to whoever is looking at it.
  const photos = button(page, /^Ảnh, /);
  const known = await photos.count();
  // The number is how many photos there should be beyond those known at the start: one more after
  // the colleague's picture, none after it is deleted.
  for (const [does, more] of [
    ['picture', 1],
    ['delete', 0],
  ] as const) {
    await control('chat-colleague', { email: 'duc.tran@zeva.test', in: 'hinh-anh', does });
    if (does === 'delete') await page.getByText(/^Nội dung này không còn/).waitFor();
    assert.ok(await until(async () => (await photos.count()) === known + more), does);
    // The new photo is opened so that the deletion in the next round happens while someone is
    // looking at it.
    if (does === 'picture') await photos.first().click();
  }
  // Nobody closes the viewer here; it has to go by itself once its photo is gone.
  assert.ok(await until(async () => (await page.getByRole('dialog').count()) === 0));
});

test('a photo that is open when the session ends is not there for the next doctor', async () => {
  const page = await signIn();
  await openChat(page);
  await button(page, /^Ảnh: mri-ban-chan-3/).click();
  await page.getByText('3 of 6').waitFor();
  await control('expire-session', { email: 'doctor@zeva.test' });
  // The session has ended on the server. Losing the connection and getting it back comes before
  // the wait for the app's message about it.
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  await signInOn(page, 'hospital@zeva.test');
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await page
    .getByRole('button', { name: /Khoa|Nhóm|Hội/ })
    .first()
    .waitFor();
  // The chat list has been awaited, so the count is taken on the next doctor's screen and not on
  // one still loading.
  assert.equal(await page.getByText('3 of 6').count(), 0);
});

test('a photo that cannot be had says so and is tried again', async () => {
  const page = await signInAnew();
  const photos = /\/files\/samples\//;
  // Set before the chat opens, so that the very first request for its photos already fails.
  await page.route(photos, (route) => route.abort());
  await openChat(page);
  await button(page, /^Thử lại: Ảnh: mri-ban-chan-1/).waitFor();
  await page.unroute(photos);
  const photo = page.waitForResponse(photos);
  await button(page, /^Thử lại: Ảnh: mri-ban-chan-1/).click();
  // Waits for the whole body and not just the headers, so the photo is complete before requests
  // are cut off again.
  await (await photo).finished();
  await button(page, /^Ảnh: mri-ban-chan-1/).click();

  await page.route(photos, (route) => route.abort());
  await button(page, 'Tải xuống').click();
  await page
    .getByRole('alertdialog')
    .getByText(/lỗi trong quá trình tải xuống/)
    .waitFor();
});

test('files open in their viewer, and a sound plays until the doctor leaves', async () => {
  const page = await signIn();
  await openChat(page);
  const saved = page.waitForEvent('download');
  await button(page, /^Bảng trực tháng.docx/).click();
  assert.equal((await saved).suggestedFilename(), 'Bảng trực tháng.docx');

  await page.mouse.move(200, 400);
  const play = button(page, 'Phát');
  assert.ok(
    await until(async () => {
      // The wheel acts where the pointer was put above. Older messages come in while scrolling up,
      // until one with a play button is there.
      await page.mouse.wheel(0, -300);
      return (await play.count()) > 0;
    }),
  );
  await play.click();
  await page.getByText('00:02').waitFor();
  await button(page, 'Đến tin nhắn mới nhất').click();
  await button(page, /^Quy trình đọc phim.pdf/).click();
  await page.locator('canvas').first().waitFor();
  // Opening another file leaves the conversation, and the sound's player, a video element, must go
  // with it. After the way back it must not have returned either.
  assert.equal(await page.locator('video').count(), 0);

  await page.goBack();
  await button(page, /^Quy trình đọc phim.pdf/).waitFor();
  assert.equal(await page.locator('video').count(), 0);
});
