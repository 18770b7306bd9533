/*
 * Signs a doctor in and drives the notices behind the bell of the home: how unread turns into read
 * for the bell, for one notice in each group and for all of them at once. The last test starts at
 * the same bell but moves on to the messages, where it sends a topic with a file. What the server
 * has stored is read off the names of buttons, in which a prefix tells read from unread and a
 * number at the end disappears once a group has nothing unread.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from './app.ts';
import { opens } from './openScreen.ts';
import { button, goBack } from './seen.ts';

const { signIn } = journeys();

/** From the bell of the home. */
const openNotices = async () => {
  const page = await signIn();
  await button(page, /^Thông báo/).click();
  return page;
};

test('the bell’s dot goes out once the doctor has looked', async () => {
  const page = await signIn();
  await button(page, 'Thông báo, Chưa đọc').click();
  // A group whose name ends in a number shows that the list has loaded, so he doesn't go back from
  // a screen that is still empty.
  await button(page, /^Lịch hẹn .* \d+$/).waitFor();
  await goBack(page);
  await button(page, 'Thông báo').waitFor();
});

test('a doctor opens a notice of each group, which is read from then on', async () => {
  const page = await openNotices();
  const groups = [
    ['Hồ sơ Sức khỏe', 'Triệu chứng mới: chóng mặt', 'CareplanParticipatingDetail'],
    ['Lịch hẹn', 'Tư vấn online', 'TelemedicineDetailScreen'],
    ['Hội chẩn/Họp', 'Hội chẩn sắp diễn ra', 'DisciplinaryDetailScreen'],
    ['Workspace, Organization', 'Yêu cầu tham gia workspace', 'WorkspaceListingScreen'],
    ['Circle', 'Lời mời tham gia circle', 'CircleInvitation'],
    ['Thông báo Hệ thống', 'Tuần lễ tiêm chủng', 'WebViewScreen'],
  ] as const;
  for (const [group, notice, screen] of groups) {
    // The number at the end is required: a group without unread notices has a name that ends in
    // words and doesn't match.
    await button(page, new RegExp(`^${group}.* \\d+$`)).click();
    await button(page, new RegExp(`^Chưa đọc ${notice}`)).click();
    await opens(page, screen);
    await page.goBack();
    await button(page, new RegExp(`^Chưa đọc ${notice}`)).waitFor({ state: 'detached' });
    await button(page, new RegExp(`^Đã đọc ${notice}`))
      .first()
      .waitFor();
    await goBack(page);
  }

  await button(page, /^Thông báo Hệ thống/).click();
  await button(page, /Tài liệu mới về đái tháo đường/).click();
  const address = 'https://www.who.int/health-topics/diabetes';
  // The route belongs to the context, because a route of the page wouldn't cover the popup. It
  // must stand before the click, and it keeps the test off the network.
  await page.context().route(address, (route) => route.fulfill({ body: 'WHO' }));
  const opened = page.waitForEvent('popup');
  await page.getByRole('link', { name: address }).click();
  await (await opened).waitForURL(address);
});

test('a doctor marks all notices as read', async () => {
  const page = await openNotices();
  await button(page, /^Lịch hẹn .* \d+$/).click();
  await button(page, /^Chưa đọc/)
    .first()
    .waitFor();
  await button(page, 'Đánh dấu tất cả là đã đọc').click();
  // The locator is resolved anew at each look, so "first is detached" holds only when no unread
  // notice is left.
  await button(page, /^Chưa đọc/)
    .first()
    .waitFor({ state: 'detached' });
  await goBack(page);
  // Only the appointments were open, yet another group has lost its number too: the button works
  // across groups.
  await button(page, /^Circle Các tương tác trong Circle$/).waitFor();
});

test('from a patient among the messages to a new topic with a document', async () => {
  const page = await openNotices();
  const shown = (name: string | RegExp) => button(page, name).filter({ visible: true });
  await page.getByRole('tab', { name: 'Tin nhắn' }).filter({ visible: true }).click();
  await shown(/Nguyễn Thị Hoa/).click();
  await shown(/^Đường huyết buổi sáng cao/).waitFor();
  await shown('Tạo tin nhắn').click();
  await page.getByLabel('Nhập nội dung cần trao đổi').fill('Cô uống thuốc theo đơn này nhé.');
  const chooser = page.waitForEvent('filechooser');
  await shown('Tài liệu').click();
  const content = { mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };
  await (await chooser).setFiles({ name: 'Đơn thuốc.pdf', ...content });
  await shown('Xoá: Đơn thuốc.pdf').waitFor();
  // A double click must still send one topic, which the count at the end proves.
  await shown('Gửi').dblclick();
  await shown('Tải xuống: Đơn thuốc.pdf').waitFor();

  await shown('Đóng').last().click();
  const topics = shown(/^Cô uống thuốc theo đơn này nhé/);
  // count() doesn't wait, so the first match has to be there before it is asked.
  await topics.first().waitFor();
  assert.equal(await topics.count(), 1);
});
