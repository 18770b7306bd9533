/*
 * Plays the forum of one circle with several doctors signed in at once, each on a page of their
 * own. What one of them does is checked on the other's screen: who can see an author's name, and
 * what happens to a reply when its comment or post is deleted. Through control, answers are lost
 * or replaced by errors just before a press, and counts then show that sending again made no
 * second copy. The last test reads a stored film back from the server to see what is left in it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';

const { signIn, control, address } = journeys();

/**
 * Only visible matches count, so that a hidden element with the same name isn't pressed.
 * Playwright ignores exact when the name is a regular expression.
 */
const button = (page: Page, name: string | RegExp, exact = true) =>
  page.getByRole('button', { name, exact }).filter({ visible: true });
const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).filter({ visible: true });
const field = (page: Page, name: string) => page.getByLabel(name).filter({ visible: true });
const post = (page: Page, title: string) =>
  page.getByRole('article').filter({ hasText: title }).filter({ visible: true });
/**
 * A list item that contains another one with these words matches as well. The last match in
 * document order is then the inner one, the comment itself.
 */
const comment = (page: Page, words: string) =>
  page.getByRole('listitem').filter({ hasText: words }).filter({ visible: true }).last();

const CIRCLE = 8501;
const forum = 'Q&A';

/** By the button on the circle's own screen */
const openForum = async (page: Page) => {
  await openRoute(page, 'CircleDetail', { circle_id: CIRCLE, isMember: true });
  await button(page, forum).click();
  await opens(page, 'CircleTopicList');
};

const stored = async (path: string) => {
  const reply = await fetch(new URL(path, address()));
  return Buffer.from(await reply.arrayBuffer());
};

/**
 * The file name carries the asker's name on purpose: the anonymous post is searched for it later.
 */
const photo = async (path = 'logos/minh-tam.png') => ({
  name: 'ngoc-lan.png',
  mimeType: 'image/png',
  buffer: await stored(`storage/${path}`),
});

const say = (page: Page, words: string) => field(page, 'Viết bình luận ...').fill(words);
const sendComment = (page: Page) => button(page, 'Gửi bình luận').click();

const ASKER = 'Phạm Thị Ngọc Lan';
const question = 'Có ai từng quên liều hydrocortisone trước mổ?';

test('a doctor asks without his name; the owner answers, and alone can see who asked', async () => {
  const [asker, owner] = await Promise.all([signIn('lan.pham@zeva.test'), signIn()]);
  await openForum(asker);
  await button(asker, 'Thêm mới chủ đề').click();
  // Without a title and a text there is nothing to create yet.
  assert.equal(await button(asker, 'Tạo').isDisabled(), true);
  await field(asker, 'Tiêu đề').fill(question);
  await field(asker, 'Mô tả bài viết').fill('Tôi vừa gặp.\nXử trí thế nào?');
  await button(asker, 'Thêm ảnh').click();
  const chooser = asker.waitForEvent('filechooser');
  await button(asker, 'Hình ảnh').click();
  await (await chooser).setFiles(await photo());
  await button(asker, 'Bỏ ảnh 1').waitFor();
  await button(asker, 'Nhãn cho bài viết').click();
  await field(asker, 'Tìm kiếm').fill('Phẫu thuật');
  await field(asker, 'Tìm kiếm').press('Enter');
  await button(asker, 'Xoá: Phẫu thuật').waitFor();

  // The post arrives with her name, but the answer gets lost, and the app can't find out whether it
  // arrived.
  const switchName = () => asker.getByRole('switch').filter({ visible: true }).click();
  // Pressed once, the switch puts her name on the post; pressed again further down, it makes the
  // post anonymous. The lost attempt and the final one therefore differ in just this.
  await switchName();
  // The waiting begins before the press, or the failure could be over before anyone listens.
  const lost = asker.waitForEvent('requestfailed');
  await control('lose-answer', { path: 'circle/qa/topic' });
  await button(asker, 'Tạo').click();
  await lost;
  await switchName();
  // This attempt is refused outright, unlike the one before. What she has written must still be in
  // the form afterwards.
  await control('next-answer', { path: 'circle/qa/topic', status: 500 });
  await button(asker, 'Tạo').click();
  await text(asker, 'Có lỗi xảy ra vui lòng thử lại sau').waitFor();
  await button(asker, 'OK').click();
  assert.equal(await field(asker, 'Tiêu đề').inputValue(), question);
  // By now the post was sent with a lost answer, refused once and pressed twice. One anonymous
  // post must come of it all.
  await button(asker, 'Tạo').dblclick();
  await opens(asker, 'CircleTopicList');
  await post(asker, question).getByText('Ẩn danh').waitFor();
  assert.equal(await post(asker, question).count(), 1);
  await button(asker, 'Thêm mới chủ đề').click();
  assert.equal(await field(asker, 'Tiêu đề').inputValue(), '', 'the next one begins empty');
  await button(asker, 'Đóng').click();
  await opens(asker, 'CircleTopicList');

  await openForum(owner);
  const card = post(owner, question);
  await card.getByText('Ẩn danh').waitFor();
  // The whole markup is read, not only the visible words, so a name in an attribute such as an
  // image address would be found too.
  const markup = await card.evaluate((element) => element.outerHTML);
  assert.doesNotMatch(markup, /Lan|lan\.pham|ngoc-lan/);
  await card.getByRole('button', { name: /^Bình chọn \(0\)/ }).click();
  await card.getByRole('button', { name: /^Bình chọn \(1\)/ }).waitFor();
  await card.getByText('0 bình luận').click();
  await opens(owner, 'CircleTopicDetail');
  await field(owner, 'Viết bình luận ...').fill('Tiêm 100 mg ngay khi nhớ ra.');
  // The same trial for a comment: the first sending loses its answer, then the button is pressed
  // twice, and still the comment may appear once.
  const unanswered = owner.waitForEvent('requestfailed');
  await control('lose-answer', { path: 'circle/qa/comment' });
  await button(owner, 'Gửi bình luận').click();
  await unanswered;
  await button(owner, 'Gửi bình luận').dblclick();
  await comment(owner, 'Tiêm 100 mg').waitFor();
  await post(owner, question).getByText('1 bình luận').waitFor();
  // The box is emptied only some time after the comment shows, so this is polled rather than read
  // once.
  const isSent = async () => (await field(owner, 'Viết bình luận ...').inputValue()) === '';
  assert.ok(await until(isSent), 'the box is empty again');
  assert.equal(await text(owner, 'Tiêm 100 mg ngay khi nhớ ra.').count(), 1);

  await button(owner, /^Tuỳ chọn/)
    .first()
    .click();
  await button(owner, 'Xem danh tính người đăng').click();
  await post(owner, question).getByText(ASKER).waitFor();
  await owner.goBack();
  // The name is shown for that one look. After going back, the post is anonymous again, even for
  // the owner.
  await post(owner, question).getByText('Ẩn danh').waitFor();

  await button(asker, /^Có ai từng quên liều/).click();
  await text(asker, /^Bình luận luôn hiện tên của bạn/).waitFor();
  await comment(asker, 'Tiêm 100 mg').getByRole('button', { name: 'Trả lời' }).click();
  await field(asker, 'Viết bình luận ...').fill('Cảm ơn anh chị!');
  await button(asker, 'Gửi bình luận').click();
  // The reply is folded away under the comment it answers and must be opened before it can be
  // edited.
  await button(asker, 'Xem thêm 1 bình luận').click();
  await comment(asker, 'Cảm ơn anh chị!')
    .getByRole('button', { name: /^Tuỳ chọn/ })
    .click();
  await button(asker, 'Chỉnh sửa bình luận').click();
  await field(asker, 'Viết bình luận ...').fill('Cảm ơn, đã rõ!');
  await button(asker, 'Gửi bình luận').click();
  await comment(asker, 'Cảm ơn, đã rõ!').waitFor();

  await button(asker, /^Tuỳ chọn/)
    .first()
    .click();
  await button(asker, 'Xoá bài viết').click();
  await asker.getByRole('alertdialog').getByRole('button', { name: 'Đồng ý' }).click();
  await opens(asker, 'CircleTopicList');
  await post(asker, question).waitFor({ state: 'detached' });
  // Another post is still listed, so the deleted one is not missing merely because the list is
  // empty.
  await post(asker, 'Chỉnh liều insulin nền').waitFor();
});

test('a member narrows the list without learning who is anonymous, and finds what he saved', async () => {
  const page = await signIn('thao.le@zeva.test');
  await openForum(page);
  // Beside a name that is cut for it, what he is stays on one line.
  const kind = post(page, 'Khuyến cáo mới').getByText('• Chuyên gia');
  // A missing box counts as 99 and so fails the check instead of passing it.
  assert.ok(((await kind.boundingBox())?.height ?? 99) < 25);
  const anonymous = post(page, 'Chỉnh liều insulin nền');
  await anonymous.getByRole('button', { name: /^Tuỳ chọn/ }).click();
  await button(page, 'Sao chép link bài viết').waitFor();
  // The entry above has been awaited, so the menu is open. Without that wait, a count of 0 would
  // prove nothing.
  assert.equal(await button(page, 'Xem danh tính người đăng').count(), 0);
  await button(page, 'Lưu bài viết').click();
  await page.getByRole('tab', { name: 'Tin đã lưu' }).click();
  await anonymous.waitFor();
  await page.getByRole('tab', { name: 'Tin nổi bật' }).click();

  await button(page, 'Bộ lọc').click();
  await button(page, 'Lọc theo Người tạo').click();
  // Typed without marks and in small letters, the words must still find the name that has them.
  await field(page, 'Tìm kiếm').fill('tuyet mai');
  await page.getByRole('checkbox', { name: 'Nguyễn Thị Tuyết Mai' }).click();
  await button(page, 'Đóng').last().click();
  await button(page, 'Lọc theo Người tạo').click();
  // Closing the sheet and opening it again must keep the search words.
  assert.equal(await field(page, 'Tìm kiếm').inputValue(), 'tuyet mai');
  await button(page, 'Đóng').last().click();
  await button(page, 'Áp dụng').click();
  await button(page, 'Bộ lọc (1)').waitFor();
  await post(page, 'Nguyễn Thị Tuyết Mai').first().waitFor();
  // Were the anonymous post listed under an author's name, the filter would tell who wrote it. The
  // count is taken once a post by the chosen author is there.
  assert.equal(await anonymous.count(), 0);
});

test('a comment is there once, however the line fails, and outlives its post', async () => {
  const [author, member] = await Promise.all([signIn('lan.pham@zeva.test'), signIn()]);
  await openForum(author);
  await button(author, 'Thêm mới chủ đề').click();
  await field(author, 'Tiêu đề').fill('Bài sẽ xoá');
  // The answer to the creation gives the id with which both doctors open the same post directly.
  const created = author.waitForResponse((reply) => reply.url().endsWith('qa/topic'));
  await button(author, 'Tạo').click();
  const { id } = await (await created).json();
  await openRoute(author, 'CircleTopicDetail', { id });
  await say(author, 'Giảm bao nhiêu?');
  await sendComment(author);
  const asked = comment(author, 'Giảm bao nhiêu?');
  await asked.waitFor();
  await openRoute(member, 'CircleTopicDetail', { id });

  // What he has typed stays when the comment that he answers is deleted.
  await comment(member, 'Giảm bao nhiêu?').getByRole('button', { name: 'Trả lời' }).click();
  await say(member, 'Khoảng 20 %');
  await asked.getByRole('button', { name: /^Tuỳ chọn/ }).click();
  await button(author, 'Xoá bình luận').click();
  await author.getByRole('alertdialog').getByRole('button', { name: 'Đồng ý' }).click();
  await asked.waitFor({ state: 'detached' });
  // The first sending is still a reply to the deleted comment and is refused. Once the app has
  // dropped that link, the same words go out as a comment of their own.
  await sendComment(member);
  await text(member, 'Bình luận không còn tồn tại.').waitFor();
  await button(member, 'OK').click();
  await text(member, /^Đang trả lời/).waitFor({ state: 'detached' });
  await sendComment(member);
  await comment(member, 'Khoảng 20 %').waitFor();

  // The misspelt comment reaches the server although its answer is lost. The corrected one differs
  // from it, so the app can't take it for a mere repetition and offers to replace the former.
  await say(member, 'Giam liều');
  const lost = member.waitForEvent('requestfailed');
  await control('lose-answer', { path: 'circle/qa/comment' });
  await sendComment(member);
  await lost;
  await say(member, 'Giảm liều');
  await sendComment(member);
  await button(member, 'Thay bản trước').click();
  await comment(member, 'Giảm liều').waitFor();

  const attach = async (path: string) => {
    const chooser = member.waitForEvent('filechooser');
    await button(member, 'Thêm ảnh').click();
    await (await chooser).setFiles(await photo(path));
    await button(member, 'Bỏ ảnh 1').waitFor();
  };
  await attach('logos/minh-tam.png');
  await sendComment(member);
  // The picture goes out without any words. Its button has to vanish first, or attach would take
  // the old picture's button for that of the next one.
  await button(member, 'Bỏ ảnh 1').waitFor({ state: 'hidden' });
  await attach('circle-qa/curve-1.png');
  await control('next-answer', { path: 'circle/qa/comment', status: 503 });
  await sendComment(member);
  await button(member, 'OK').click();
  await sendComment(member);
  // The four are the comment about 20 %, the corrected one and the two with a picture. The deleted
  // comment doesn't count, nor does the attempt answered with 503.
  await post(member, 'Bài sẽ xoá').getByText('4 bình luận').waitFor();
  // The pattern fits both spellings, so a count of 1 shows that the correction replaced the
  // misspelt comment and didn't join it.
  assert.equal(await text(member, /^Gi[aả]m liều$/).count(), 1);

  const edit = async (words: string) => {
    await comment(member, words)
      .getByRole('button', { name: /^Tuỳ chọn/ })
      .click();
    await button(member, 'Chỉnh sửa bình luận').click();
  };
  await edit('Giảm liều');
  await say(member, 'Giảm liều còn một nửa');
  // Answering in the middle of an edit would throw the new words away, so the app asks first.
  // Staying must leave them in the box.
  await comment(member, 'Giảm liều').getByRole('button', { name: 'Trả lời' }).click();
  await button(member, 'Ở lại').click();
  assert.equal(await field(member, 'Viết bình luận ...').inputValue(), 'Giảm liều còn một nửa');

  await button(author, /^Tuỳ chọn/)
    .first()
    .click();
  await button(author, 'Xoá bài viết').click();
  await author.getByRole('alertdialog').getByRole('button', { name: 'Đồng ý' }).click();
  await text(author, 'Đã xóa bài viết.').waitFor();
  // The member still has the deleted post open with an unfinished edit. Sending it fails, but the
  // words must stay on the screen.
  await sendComment(member);
  await button(member, 'OK').click();
  await text(member, 'Bình luận của bạn chưa được gửi.').waitFor();
  await text(member, 'Giảm liều còn một nửa').waitFor();
});

test('a film is stored without its name and without what it tells of its maker', async () => {
  const page = await signIn('lan.pham@zeva.test');
  await openForum(page);
  await button(page, 'Thêm mới chủ đề').click();
  const film = await stored('storage/circle-qa/echo.webm');
  // A name and a pair of coordinates are put behind the film's own bytes, standing for what a
  // camera writes into its files.
  const buffer = Buffer.concat([film, Buffer.from('Ngoc Lan, +10.7769+106.7009/')]);
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Thêm video').click();
  await (await chooser).setFiles({ name: 'Ngoc Lan', mimeType: 'video/webm', buffer });
  await button(page, 'Bỏ video').waitFor();
  const answer = page.waitForResponse((reply) => reply.url().endsWith('requestUpload'));
  await button(page, 'Tạo').click();
  const { fileUrl } = await (await answer).json();
  // The chosen name has no ending, so this one can't have been taken from it.
  assert.match(fileUrl, /\.webm$/);
  const content = await stored(fileUrl);
  // Equal length with the name gone means that the bytes were overwritten in place and not cut
  // out.
  assert.equal(content.length, buffer.length);
  assert.equal(content.includes('Ngoc Lan'), false);
});
