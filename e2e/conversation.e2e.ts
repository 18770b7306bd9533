/*
 * Checks a chat between doctors from both ends: that messages arrive, stay unreadable on the way,
 * survive a lost connection and reach a colleague's new phone. Two signed-in pages write to each
 * other where both sides matter; elsewhere control acts for the colleague. Messages are looked up
 * in the conversation itself, so text still standing in the box doesn't count as sent.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { box, openChat, write } from './chat.ts';

const { signIn, signInAnew, control } = journeys();

/** The message in the conversation, not what stands in the box */
const message = (page: Page, text: string) =>
  page.locator('.message-area').getByText(text, { exact: true }).last();

test('two doctors write to each other, and nobody between them can read it', async () => {
  const [page, colleague] = await Promise.all([signIn(), signIn('lan.pham@zeva.test')]);
  // Collects what the page sends by request and what passes its sockets either way. The listeners
  // come before the chat is opened, as a socket is reported only when it is created.
  const frames: string[] = [];
  page.on('request', (request) => frames.push(request.postData() ?? ''));
  page.on('websocket', (socket) => {
    socket.on('framesent', ({ payload }) => frames.push(String(payload)));
    socket.on('framereceived', ({ payload }) => frames.push(String(payload)));
  });
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await openChat(colleague, 'Nguyễn Minh Anh');

  await write(page, 'Chị xem giúp em giường 12');
  await message(colleague, 'Chị xem giúp em giường 12').waitFor();
  await write(colleague, 'Chị lên ngay');
  await message(page, 'Chị lên ngay').waitFor();
  // Runs after both messages have been read at the far end, so the traffic that carried them is
  // already collected.
  assert.doesNotMatch(frames.join(), /giường 12|lên ngay/);
});

test('who writes is named between the messages and the box', async () => {
  const page = await signIn();
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await control('chat-colleague', {
    email: 'lan.pham@zeva.test',
    in: 'doctor@zeva.test',
    does: 'type',
  });
  const line = await page.getByText('Phạm Thị Ngọc Lan is typing').boundingBox();
  const place = await box(page).boundingBox();
  // The lower edge of the line may touch the box but not reach into it: a line at 700 with a
  // height of 20 needs a box that starts at 720 or below.
  assert.ok(line && place && line.y + line.height <= place.y);

  const dot = page.getByRole('status').locator('[style*=opacity]').first();
  const look = () => dot.getAttribute('style', { timeout: 1000 });
  // Longer than a round
  await page.waitForTimeout(2000);
  // Read after the pause, so a dot that moved for one round and then stopped would be found out.
  const before = await look();
  assert.ok(await until(async () => (await look()) !== before));
});

test('a long link breaks into lines', async () => {
  const page = await signIn();
  await openChat(page, 'Phạm Thị Ngọc Lan');
  // Seventy characters without a space after the last slash, so there is no natural place to
  // break.
  const link = `https://pacs.minhtam.test/view/${'a1b2c3d4e5'.repeat(7)}`;
  await write(page, link);
  const place = await message(page, link).boundingBox();
  assert.ok(place && place.x > 0 && place.width < 390);
});

test('older messages come while the doctor scrolls up', async () => {
  const page = await signIn();
  await openChat(page, 'Toàn viện Minh Tâm');
  const separators = page.getByText(/^\d\d\/\d\d\/\d{4}$/).filter({ visible: true });
  await page.mouse.move(200, 400);
  // A set, because the same day is read again in many rounds, and days already scrolled past have
  // to keep counting.
  const days = new Set<string>();
  // The first page holds two days.
  const isFurtherUp = async () => {
    await page.mouse.wheel(0, -1500);
    for (const day of await separators.allInnerTexts()) days.add(day);
    // Five different days are needed, so at least three must come from pages loaded while
    // scrolling.
    return days.size > 4;
  };
  assert.ok(await until(isFurtherUp));
});

test('a message that could not be sent waits, and goes out once there is a connection', async () => {
  const [page, colleague] = await Promise.all([signIn(), signIn('lan.pham@zeva.test')]);
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await openChat(colleague, 'Nguyễn Minh Anh');
  await page.context().setOffline(true);
  // The message is written only once the app knows it is offline, so it has to wait rather than
  // fail on the way.
  await page.getByText('Không có kết nối mạng').waitFor();
  await write(page, 'Em đang trong thang máy');
  await message(page, 'Em đang trong thang máy').waitFor();
  await page.context().setOffline(false);
  await message(colleague, 'Em đang trong thang máy').waitFor();
  // One visible copy is expected, so a message sent twice after reconnecting would show as 2.
  const shown = colleague.getByText('Em đang trong thang máy', { exact: true });
  // The list of chats behind the conversation has it as its last line.
  assert.equal(await shown.filter({ visible: true }).count(), 1);
});

test('a colleague with a new phone reads on once the other has opened the chat', async () => {
  const page = await signIn();
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await write(page, 'Chị ơi');
  // The chat is left before the phone changes, since it is opening it again that must bring up the
  // new key.
  await page.goBack();
  await control('chat-new-phone', { email: 'lan.pham@zeva.test' });
  await openChat(page, 'Phạm Thị Ngọc Lan');
  // It might be somebody else who now gets all they have written.
  await page.getByText(/^Có khóa mã hóa mới/).waitFor();
  await write(page, 'Chị đã có máy mới chưa');
  await message(page, 'Chị đã có máy mới chưa').waitFor();
  // Signs in as the new phone. The message can be read there only if it was written for the new
  // key.
  const colleague = await signInAnew('lan.pham@zeva.test');
  await openChat(colleague, 'Nguyễn Minh Anh');
  await message(colleague, 'Chị đã có máy mới chưa').waitFor();
});
