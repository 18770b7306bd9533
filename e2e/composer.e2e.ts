/*
 * Tests the box in which a doctor writes a chat message: sending, suggestions, drafts,
 * attachments, and what happens without keys, network or permission. What leaves the phone is read
 * from the requests and, for files, from the stored copy fetched by its URL, because the screen
 * alone wouldn't show it. A listener for a request, a response or a file chooser is therefore
 * created before the tap that causes it. Failures are staged by blocking a route and lifting the
 * block before the retry.
 */
import assert from 'node:assert/strict';
import { copyFileSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { soundOf } from '../sandbox/papers/sound.ts';
import { emptyFile, journeys, signInOn, until } from './app.ts';
import { untilKept } from './chat.ts';
import { button } from './seen.ts';

const { openPhone, signIn, control, address } = journeys();

const boxOf = (page: Page) => page.getByRole('textbox', { name: 'Gửi tin nhắn' });

/**
 * The name becomes the start of an expression, since the button's label may go on after it. It
 * isn't escaped, so characters such as brackets would count as pattern. The wait for the box means
 * that callers can type at once.
 */
const openChat = async (page: Page, name = 'Khoa Nội tiết') => {
  await page.getByRole('button', { name: new RegExp(`^${name}`) }).click();
  await boxOf(page).waitFor();
};

const openChats = async (page: Page) => {
  await page.getByRole('tab', { name: /^Chat/ }).click();
};

/** The message as the conversation shows it, not what stands in the box */
const message = (page: Page, text: string | RegExp) =>
  page.locator('.message-area').getByText(text, { exact: true }).last();

/** The request that sends a message with this file: an earlier message may still be on its way. */
const sendingOf = (page: Page, file: string) =>
  page.waitForRequest(
    (sent) => sent.url().includes('/messages?') && !!sent.postData()?.includes(file),
  );

const isEmpty = async (page: Page) => (await boxOf(page).inputValue()) === '';

test('a text is sent once, by its button, and leaves the phone encrypted', async () => {
  const page = await signIn();
  // Recording starts before the chat is opened, so that no attempt to send escapes the count, and
  // it goes on after the reload.
  const sent: string[] = [];
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().includes('/messages?'))
      sent.push(request.postData() ?? '');
  });
  await openChats(page);
  await openChat(page);
  await boxOf(page).fill('Giường 12 ra viện');
  await button(page, 'Gửi').dblclick({ noWaitAfter: true });
  await message(page, 'Giường 12 ra viện').waitFor();
  // The box may empty before the request leaves, so both are waited for. Without the second
  // condition the next check could pass on an empty list.
  assert.ok(await until(async () => (await isEmpty(page)) && sent.length > 0));
  assert.doesNotMatch(sent.join(), /Giường|ra viện/);

  // What the phone isn't sure of goes again, as the same message.
  await page.reload();
  await openChats(page);
  await openChat(page);
  await message(page, 'Giường 12 ra viện').waitFor();
  // What counts is the number of different ids, not of requests: three requests with one id pass,
  // two ids fail. The double tap above and a repeat after the reload both have to keep the id.
  assert.equal(new Set(sent.map((body) => JSON.parse(body).message.id)).size, 1);
});

test('with a keyboard Enter sends, breaks lines with Shift, and takes a suggested colleague', async () => {
  const page = await signIn();
  const browser = await page.context().newCDPSession(page);
  // Touch is switched off before the chat opens, so that the page behaves as on a computer, where
  // Enter sends.
  await browser.send('Emulation.setTouchEmulationEnabled', { enabled: false });
  await openChats(page);
  await openChat(page);
  // Typed key by key, as the suggestions follow the typing. The letters without accents must find
  // the accented name.
  await boxOf(page).pressSequentially('Nhờ @bich');
  await button(page, /^Trương Bích Ngọc/).waitFor();
  // While a suggestion is open, Enter takes it and must not send the unfinished message.
  await page.keyboard.press('Enter');
  await page.keyboard.type('xem');
  await page.keyboard.press('Shift+Enter');
  await page.keyboard.type('giường 12 :tim');
  await button(page, /trái tim màu đỏ/).click();
  // The space after the name and the one after the heart come with the suggestions; neither was
  // typed.
  assert.equal(await boxOf(page).inputValue(), 'Nhờ @Trương Bích Ngọc xem\ngiường 12 ❤️ ');
  await page.keyboard.press('Enter');
  assert.ok(await until(() => isEmpty(page)));

  // Whoever presses the button writes on at once, too.
  await page.keyboard.type('Giường 14');
  await button(page, 'Gửi').click();
  await message(page, 'Giường 14').waitFor();
  // These keys go to whatever has the focus, so the text lands in the box only if the tap on the
  // button gave the focus back.
  await page.keyboard.type('ra viện');
  assert.equal(await boxOf(page).inputValue(), 'ra viện');
});

test('who writes a long answer still sees what he answers', async () => {
  const page = await signIn();
  await openChats(page);
  await openChat(page);
  await boxOf(page).fill('Tờ hướng dẫn\nở ngăn thứ hai\ncủa tủ');
  await boxOf(page).press('End');
  // One more word is typed after the fill, so that the grown box also goes through real key
  // presses.
  await page.keyboard.type(' xanh');
  // The message is in sight if its lower edge is above the top of the box: at 500 with a height of
  // 40 it ends at 540, which is fine for a box that begins at 560.
  const isInSight = async () => {
    const newest = await message(page, /^Giường 11 cần tờ hướng dẫn/).boundingBox();
    const box = await boxOf(page).boundingBox();
    return !!newest && !!box && newest.y + newest.height < box.y;
  };
  // The layout gets time to settle and is then measured once. Polling would also accept a position
  // that is right only for a moment.
  await page.waitForTimeout(300);
  assert.ok(await isInSight());
});

test('a draft waits in its chat while the doctor looks something up', async () => {
  const page = await signIn();
  await openChats(page);
  await openChat(page);
  await boxOf(page).fill('Liều insulin tối nay là');
  await page.goBack();
  await openChat(page, 'Trần Anh Đức');
  // The draft must belong to its own chat: the other one has to open with an empty box.
  assert.equal(await boxOf(page).inputValue(), '');
  await page.goBack();
  await openChat(page);
  assert.equal(await boxOf(page).inputValue(), 'Liều insulin tối nay là');
});

test('what is being typed or corrected outlives the tab', async () => {
  const firstTab = await signIn();
  // The second tab belongs to the same browser context and so shares its storage, through which
  // the draft has to arrive once the first tab is closed.
  const page = await firstTab.context().newPage();
  // Only the beginning is compared, because the typing is cut off at a point that can't be
  // foreseen.
  const hasBegun = async (text: string, tab = page) =>
    (await boxOf(tab).inputValue()).startsWith(text);
  await openChats(firstTab);
  await openChat(firstTab);
  // Without a pause, until the tab is gone
  await untilKept(firstTab, async () => {
    // 22 characters 60 times over make 1,320, which at 20 ms each take more than 26 seconds. The
    // typing isn't awaited, so it is still going on when the tab closes; the empty catch takes the
    // error which that causes.
    const text = 'Insulin nền 20 đơn vị '.repeat(60);
    boxOf(firstTab)
      .pressSequentially(text, { delay: 20 })
      .catch(() => {});
    assert.ok(await until(() => hasBegun('Insulin nền 20', firstTab)));
  });
  await firstTab.close();
  await page.goto(address());
  await openChats(page);
  await openChat(page);
  assert.ok(await until(() => hasBegun('Insulin nền 20')));

  await untilKept(page, () => boxOf(page).fill('Insulin 20'));
  // The picture is part of the draft and has to come back after the reload along with the text.
  await untilKept(page, () => attach(page, 'Ảnh và Video', ['docs/home.png']));
  await page.reload();
  await openChats(page);
  await openChat(page);
  await button(page, 'Xoá: home.png').waitFor();
  const request = sendingOf(page, 'home.png');
  await button(page, 'Gửi').click();
  const [photo] = (await request).postDataJSON().message.attachments;
  // The message alone doesn't prove that the picture got through, so its stored copy is fetched as
  // well.
  assert.equal((await fetch(photo.image_url)).status, 200);
  await message(page, 'Insulin 20').click({ button: 'right' });
  await untilKept(page, () => page.getByRole('menuitem', { name: 'Sửa tin nhắn' }).click());
  await untilKept(page, () => boxOf(page).fill('Insulin 12'));
  await page.reload();
  await openChats(page);
  await openChat(page);
  // After the reload the box must hold the correction and still know which message it belongs to.
  // If it were sent as a new one, the old text would remain beside it and the last count would not
  // be zero.
  assert.ok(await until(() => hasBegun('Insulin 12')));
  await button(page, 'Gửi').click();
  await message(page, 'Insulin 12').waitFor();
  assert.equal(await page.getByText('Insulin 20', { exact: true }).count(), 0);
});

const attach = async (page: Page, kind: string, files: string[]) => {
  await button(page, 'Đính kèm').click();
  // Waiting starts before the click, because the chooser may open at once and its event would be
  // lost.
  const chooser = page.waitForEvent('filechooser');
  await button(page, kind).click();
  await (await chooser).setFiles(files);
};

test('pictures and files are tried again or taken away before they are sent', async () => {
  const page = await signIn();
  await openChats(page);
  await openChat(page);
  const images = /\/images\?/;
  // Each picture upload now fails, while ordinary files go to another address and aren't touched.
  await page.route(images, (route) => route.abort());
  await attach(page, 'Ảnh và Video', ['docs/home.png']);
  await attach(page, 'Tệp', [emptyFile('ket-qua.pdf', 2_500_000), emptyFile('virus.exe', 9)]);
  await page.getByText('File type not supported').waitFor();
  await page.getByText('2 MB').waitFor();
  // One failed picture and one refused file are enough to keep the message from being sent.
  assert.ok(await button(page, 'Gửi').isDisabled());

  await button(page, 'Xoá: virus.exe').click();
  // The block has to go before the retry, or the second attempt would fail like the first.
  await page.unroute(images);
  await button(page, 'Thử lại: home.png').click();
  const request = sendingOf(page, 'ket-qua.pdf');
  await button(page, 'Gửi').click();
  const { attachments } = (await request).postDataJSON().message;
  // The order is that of attaching, and the refused file must not be among them. A name may stand
  // in either of two fields, so the second is used where the first is missing.
  assert.deepEqual(
    attachments.map(({ type, title, fallback }: Record<string, string>) => [
      type,
      title ?? fallback,
    ]),
    [
      ['image', 'home.png'],
      ['file', 'ket-qua.pdf'],
    ],
  );
  assert.ok(await until(async () => (await button(page, /^Xoá: /).count()) === 0));
});

test('suggested colleagues stay on the screen above files and an open keyboard', async () => {
  const page = await signIn();
  await openChats(page);
  await openChat(page);
  const names = ['ket-qua.pdf', 'sieu-am.pdf', 'dien-tim.pdf'];
  await attach(
    page,
    'Tệp',
    names.map((name) => emptyFile(name, 9)),
  );
  await button(page, 'Xoá: dien-tim.pdf').waitFor();
  // The window is made only 440 pixels high, as if a keyboard covered the rest. With three files
  // above the box there is little room left for the list.
  await page.setViewportSize({ width: 390, height: 440 });
  await boxOf(page).pressSequentially('@');
  const first = button(page, /^Lê Thu Hà/).last();
  await first.waitFor();
  // A missing element counts as 0 and so fails the check for more than 50 pixels, just like a list
  // pushed out over the upper edge.
  const top = async () => (await first.boundingBox())?.y ?? 0;
  assert.ok(await until(async () => (await top()) > 50), `it stands at ${await top()}`);
});

test('without a network a doctor sees the photo that waits to be sent', async () => {
  const page = await signIn();
  await openChats(page);
  await openChat(page);
  // From then on he has the keys, without which nothing can be written.
  await boxOf(page).fill('Chị xem giúp em');
  await button(page, 'Gửi').click();
  await message(page, 'Chị xem giúp em').waitFor();
  // The copy gets a name of its own, by which its tile, the large view and the request can be told
  // from other pictures.
  const path = join(mkdtempSync(join(tmpdir(), 'photo-')), 'vet-loet.png');
  copyFileSync('docs/home.png', path);
  const isStored = page.waitForResponse(/\/images\?/);
  await attach(page, 'Ảnh và Video', [path]);
  // The answer has to be read to its end before the network is cut, or the upload itself would be
  // what fails.
  await (await isStored).finished();
  await boxOf(page).fill('Vết loét giường 12');
  await page.context().setOffline(true);
  await button(page, 'Gửi').click();
  await message(page, 'Vết loét giường 12').waitFor();
  const tile = button(page, 'Ảnh: vet-loet.png');
  // Returns a function, as until calls it again and again. An image that is missing or broken has
  // a natural width of 0, so a mere img element isn't enough.
  const isDrawn = (place: Locator) => () =>
    place
      .locator('img')
      .evaluateAll((images) =>
        images.some((image) => image instanceof HTMLImageElement && image.naturalWidth > 0),
      );
  assert.ok(await until(isDrawn(tile)));
  await tile.click();
  const slide = page
    .getByRole('dialog')
    .filter({ has: page.getByRole('img', { name: 'vet-loet.png' }) });
  assert.ok(await until(isDrawn(slide)));
  // Nothing is tapped after the network returns: the waiting message has to go out by itself.
  const isSent = sendingOf(page, 'vet-loet.png');
  await page.context().setOffline(false);
  await isSent;
});

/** A photo as cameras write it, with a note of the place */
const photoWithPlace = async (page: Page) => {
  const drawn = await page.evaluate(() => {
    const canvas = document.createElement('canvas');
    Object.assign(canvas, { width: 40, height: 30 }).getContext('2d')?.fillRect(0, 0, 20, 30);
    return canvas.toDataURL('image/jpeg').split(',')[1] ?? '';
  });
  const jpeg = Buffer.from(drawn, 'base64');
  const note = Buffer.from('Exif\0\0 10.7757N 106.7004E');
  // An Exif segment in a JPEG starts with these two marker bytes, followed by a length that
  // includes its own two bytes. The note has 25 bytes, so 27 is written. The high byte is fixed at
  // 0, which limits a note to 253 bytes.
  const header = Buffer.from([0xff, 0xe1, 0, note.length + 2]);
  const path = join(mkdtempSync(join(tmpdir(), 'photo-')), 'vet-thuong.jpg');
  // The first two bytes mark the start of a JPEG and have to stay in front; the segment goes right
  // behind them.
  writeFileSync(path, Buffer.concat([jpeg.subarray(0, 2), header, note, jpeg.subarray(2)]));
  return path;
};

/** The end of a film as iPhones write it, with the place */
const filmWithPlace = () => {
  const note = Buffer.from('+10.7757+106.7004+012.300/');
  // The size of a film's box includes its header of eight bytes, four for the size and four for
  // the name: 26 bytes of note give 34.
  const header = Buffer.from([0, 0, 0, note.length + 8, ...Buffer.from('moov')]);
  const path = join(mkdtempSync(join(tmpdir(), 'film-')), 'dang-di.mov');
  writeFileSync(path, Buffer.concat([header, note]));
  return path;
};

test('neither a photo nor a film says where it was taken', async () => {
  const page = await signIn();
  await openChats(page);
  await openChat(page);
  await attach(page, 'Ảnh và Video', [await photoWithPlace(page), filmWithPlace()]);
  const request = sendingOf(page, 'vet-thuong.jpg');
  await button(page, 'Gửi').click();
  const [photo, film] = (await request).postDataJSON().message.attachments;
  const contentOf = async (url: string) => Buffer.from(await (await fetch(url)).arrayBuffer());
  const sent = await contentOf(photo.image_url);
  // The file must still begin like a JPEG, so that removing the place hasn't spoilt the picture.
  assert.deepEqual([...sent.subarray(0, 2)], [0xff, 0xd8]);
  assert.ok(!sent.includes('10.7757N'));
  const cleared = await contentOf(film.asset_url);
  // The eight bytes of the header are skipped. The place is overwritten with zeros and not cut
  // out: the text keeps its 26 characters, so the size in the header still holds.
  assert.equal(cleared.subarray(8).toString(), '+00.0000+000.0000+000.000/');
});

test('a drawing without a ground is seen by the others, black on white', async () => {
  const page = await signIn();
  await openChats(page);
  await openChat(page);
  const path = join(mkdtempSync(join(tmpdir(), 'drawing-')), 'duong-huyet.svg');
  const size = 'width="60" height="40"';
  // The path fills the right half, from 30 to 60, in black, the default of SVG. The left half has
  // no colour at all.
  writeFileSync(
    path,
    `<svg xmlns="http://www.w3.org/2000/svg" ${size}><path d="M30 0h30v40H30z"/></svg>`,
  );
  await attach(page, 'Ảnh và Video', [path]);
  // The name is looked for without its ending, so the match doesn't depend on the type in which
  // the drawing is sent.
  const request = sendingOf(page, 'duong-huyet');
  await button(page, 'Gửi').click();
  const [drawing] = (await request).postDataJSON().message.attachments;
  const shown = await page.evaluate(async (url) => {
    const picture = await createImageBitmap(await (await fetch(url)).blob());
    const paper = new OffscreenCanvas(60, 40).getContext('2d');
    paper?.drawImage(picture, 0, 0);
    // One pixel is read from each half, at 10 and at 50. Without a ground the left one would be
    // transparent, 0 in all four values, instead of white.
    return [10, 50].map((x) => [...(paper?.getImageData(x, 20, 1, 1).data ?? [])]);
  }, drawing.image_url);
  assert.deepEqual(shown, [
    [255, 255, 255, 255],
    [0, 0, 0, 255],
  ]);
});

test('a sound can be heard before it is sent, and says how long it is', async () => {
  const page = await signIn();
  await openChats(page);
  await openChat(page);
  const path = join(mkdtempSync(join(tmpdir(), 'sound-')), 'tieng-tim.wav');
  writeFileSync(path, soundOf({ seconds: 3, beatsPerMinute: 60 })());
  await attach(page, 'Tệp', [path]);
  await button(page, 'Phát').click();
  // This time shows only once the sound has really played for a second.
  await page.getByText('00:01').waitFor();
  const request = sendingOf(page, 'tieng-tim.wav');
  await button(page, 'Gửi').click();
  const [sound] = (await request).postDataJSON().message.attachments;
  assert.equal(sound.duration, 3);
  assert.ok(await until(async () => (await page.locator('video').count()) === 0));
});

test('a text that is too long is kept whole, and the doctor is told', async () => {
  const page = await signIn();
  await openChats(page);
  await openChat(page);
  // Each of these letters is three bytes long: more text would take the browser half a minute.
  const report = 'Ổ ẩ ẫ ở '.repeat(3000);
  // The text has 24,000 characters, half of them spaces, and so takes 48,000 bytes in UTF-8.
  await boxOf(page).fill(report);
  await button(page, 'Gửi').click();
  await page.getByRole('alert').filter({ hasText: 'Tin nhắn quá dài' }).waitFor();
  // The whole text is compared, so a box that cut it to the permitted length would fail.
  assert.equal(await boxOf(page).inputValue(), report);
});

test('who chooses more pictures than a message takes is told so, and sees how long a film is', async () => {
  const page = await signIn();
  await openChats(page);
  await openChat(page);
  const photos = Array.from({ length: 12 }, () => 'docs/home.png');
  // Not by a route: the browser would hand it both films whole, and be busy with that for half a minute.
  const browser = await page.context().newCDPSession(page);
  await browser.send('Network.enable');
  await browser.send('Network.setBlockedURLs', { urls: ['*/files?*'] });
  // Neither is too large by itself.
  const films = ['sau-mo-1.mp4', 'sau-mo-2.mp4'].map((name) => emptyFile(name, 60_000_000));
  // These are 15 files, of which ten are kept. The short film stands first so that it is among
  // them, as its length is looked for below.
  await attach(page, 'Ảnh và Video', ['sandbox/papers/echo.webm', ...films, ...photos]);
  const alert = page.getByRole('alertdialog');
  await alert.getByText('Maximum number of files reached').waitFor();
  await alert.getByRole('button', { name: 'OK' }).click();
  assert.equal(await button(page, /^Xoá: /).count(), 10);
  await page.getByText('00:06').waitFor();
  await browser.detach();
});

test('in slow mode the doctor waits, and a frozen chat can only be read', async () => {
  const page = await signIn();
  // The chat is named either by its own id or, for a chat between two, by the other person's
  // address. The email is that of the doctor who is signed in.
  const become = (where: string, state: string) =>
    control('chat-state', { email: 'doctor@zeva.test', in: where, state });
  await openChats(page);
  await openChat(page, 'Cầu lông');
  // The mode changes while the chat is open, so the page has to learn of it without being loaded
  // again.
  await become('cau-long', 'slow');
  await boxOf(page).fill('Mai giao ban lúc 7h');
  await button(page, 'Gửi').click();
  const timer = page.getByRole('timer');
  await timer.waitFor();
  await page.getByPlaceholder('BẬT chế độ chậm').waitFor();
  await become('cau-long', 'fast');
  await timer.waitFor({ state: 'detached' });
  // His phone may hear only after his message that he has to wait.
  await become('cau-long', 'slow');
  // No second message is sent here: the one from before must be enough to make him wait.
  await timer.waitFor();
  await page.goBack();

  await openChat(page, 'Trần Anh Đức');
  await boxOf(page).fill('Anh ơi');
  // Checked before the freeze; otherwise the button might have been disabled for another reason.
  assert.ok(await button(page, 'Gửi').isEnabled());
  await become('duc.tran@zeva.test', 'frozen');
  assert.ok(await until(() => button(page, 'Gửi').isDisabled()));
  await page.goBack();

  await openChat(page, 'Thông báo Ban Giám đốc');
  await button(page, 'Đồng ý').click();
  await page.getByRole('dialog').getByText('Dương Ngọc Sơn').waitFor();
  // The dialog may show who has reacted, but must not offer the doctor a reaction of his own.
  const offered = page.getByRole('dialog').getByRole('button', { name: 'Đồng ý' });
  assert.equal(await offered.count(), 0);
});

test('what cannot be encrypted stays in the box and can be tried again', async () => {
  // The phone is opened without signing in, so that the block on the keys can be set first.
  const page = await openPhone();
  const keys = /\/api\/encryption\/groups\//;
  // Before the sign-in: a slow machine may load them while the home still opens.
  await page.route(keys, (route) => route.abort());
  await signInOn(page, 'doctor@zeva.test');
  await openChats(page);
  await openChat(page);
  await boxOf(page).fill('HbA1c 7,1 %');
  await button(page, 'Gửi').click();
  await page.getByRole('alert').filter({ hasText: 'Không thể giải mã hoặc mã hoá' }).waitFor();
  // The text may leave the box only when it has really been encrypted. It must stand there
  // unchanged after the failure and be gone after the retry.
  assert.equal(await boxOf(page).inputValue(), 'HbA1c 7,1 %');
  await page.unroute(keys);
  await button(page, 'Thử lại').click();
  await message(page, 'HbA1c 7,1 %').waitFor();
  assert.ok(await until(() => isEmpty(page)));
});
