/*
 * Plays conversations between a doctor and his patients: answering a question, starting a topic
 * and changing an answer already sent. The doctor writes through the sheets of the app, and the
 * helpers split this into sending an answer and waiting until the patient's reply has been read.
 * Failures are ordered through the control call just before the press they are meant for, and the
 * next press must succeed without anything being typed again.
 */
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';
import { button, goBack, text } from './seen.ts';

const { signIn, control } = journeys();

const LOST = 'Kết nối của bạn không ổn định';

/** The list of all topics, from the title of the home's topic block */
const openList = (page: Page) =>
  button(page, /^Xem tất cả/)
    .nth(1)
    .click();

/**
 * Returns right after the press and doesn't wait for a result, so that a caller can go on to an
 * error as well as to the patient's reply.
 */
const answer = async (page: Page, words: string) => {
  await button(page, /^Nhập câu trả lời/).click();
  await page.getByLabel('Nhập nội dung').fill(words);
  await button(page, /^Gửi/).click();
};

/** The patient's reply comes by itself, and is read because it is seen. */
const replyTo = async (page: Page, words: string) => {
  // The words are the doctor's own, not those of the reply. The sheet has to be gone first, which
  // it is only after a successful send; the reply itself is noticed by the request that marks it
  // as read.
  await page.getByRole('dialog', { name: 'Gửi' }).waitFor({ state: 'detached' });
  // While it is being sent, it stands in the box, too.
  await text(page, words).first().waitFor();
  await page.waitForResponse(/topic\/markread/);
};

test('a question on the home is answered, the patient replies with a picture, and all is read', async () => {
  const page = await signIn();
  // The starting point for the last line of the test, where the count must be one lower.
  await text(page, 'Hòm thư (3)').waitFor();
  await button(page, /^Nguyễn Thị Hoa .*Đường huyết buổi sáng cao/).click();
  await text(page, 'Sáng nay lên đến 14,2 ạ.').waitFor();

  // What can't be sent stays in the sheet.
  await control('next-answer', { path: 'topicComment', status: 500 });
  await answer(page, 'Tốt lắm. Cô giữ liều này nhé.');
  await button(page, 'OK').click();
  await control('lose-answer', { path: 'topicComment' });
  await button(page, /^Gửi/).click();
  await text(page, LOST).waitFor();
  await button(page, /^Gửi/).click();
  await replyTo(page, 'Tốt lắm. Cô giữ liều này nhé.');
  const content = 'Đây là máy của tôi.';
  await control('topic-comment', { topic_id: 8001, content, picture: 'may-cua-toi.png' });
  await text(page, content).last().waitFor();
  await button(page, /^Tuỳ chọn/)
    .first()
    .click();
  await button(page, 'Ảnh & file đính kèm').click();
  await button(page, /^may-cua-toi\.png/).click();
  await page.getByRole('img', { name: 'may-cua-toi.png' }).waitFor();

  // Four steps back lead from the picture to the home. One topic has been read on the way, so the
  // count goes from 3 to 2.
  for (let screens = 0; screens < 4; screens++) await page.goBack();
  await text(page, 'Hòm thư (2)').waitFor();
});

test('a doctor starts a topic with a patient he chooses', async () => {
  const page = await signIn();
  await openList(page);
  await button(page, 'Tạo tin nhắn').click();
  await button(page, /^Tên bệnh nhân/).click();
  await button(page, /^Nguyễn Thị Hoa/).click();
  await button(page, /^Hồ sơ sức khỏe/).click();
  await button(page, 'Tăng huyết áp').click();
  await page.getByLabel('Chủ đề cuộc trò chuyện').fill('Hẹn lấy máu');
  await page.getByLabel('Lời nhắn').fill('Sáng thứ Hai, 7 giờ, cô nhịn ăn nhé.');
  await control('lose-answer', { path: 'api/go/core/topic' });
  await button(page, 'Gửi').click();
  await text(page, LOST).waitFor();
  // Nothing is filled in again before this press: patient, record, title and message must all have
  // been kept through the failed try.
  await button(page, 'Gửi').click();
  await button(page, /^Nhập câu trả lời/).waitFor();
  await text(page, 'Sáng thứ Hai, 7 giờ, cô nhịn ăn nhé.').last().waitFor();
  await goBack(page);
  // Name and title are looked for in one button, so the new topic has to stand in the list under
  // the chosen patient.
  await button(page, /^Nguyễn Thị Hoa .*Hẹn lấy máu/).waitFor();
});

test('an answer gets a picture afterwards, and its first text stays readable', async () => {
  const page = await signIn();
  await openList(page);
  await button(page, /^Trần Văn Minh .*Quên uống thuốc/).click();
  await answer(page, 'Anh uống thuốc theo đơn này.');
  await replyTo(page, 'Anh uống thuốc theo đơn này.');

  // Narrows the search to the article that holds the words, since other messages can have a button
  // of the same name. It needs the text as it stands at that moment, which is why the calls after
  // the change pass the new words.
  const pressOptions = (words: string) =>
    page
      .getByRole('article')
      .filter({ hasText: words })
      .getByRole('button', { name: /^Tuỳ chọn/ })
      .click();
  await pressOptions('Anh uống thuốc theo đơn này.');
  await button(page, 'Chỉnh sửa').click();
  await page.getByRole('textbox').filter({ visible: true }).fill('Anh uống theo đơn mới này.');
  const chooser = page.waitForEvent('filechooser');
  await button(page, /^Tải lên hình ảnh/).click();
  await button(page, /^Hình ảnh/).click();
  await (await chooser).setFiles('src/Image/avatar.png');
  // A photo gets a name of its own.
  const photo = page.getByText(/\.jpg$/).filter({ visible: true });
  // A locator is looked up anew with each wait. The same one therefore serves for the sheet, for
  // the sheet opened again and for the list of files at the end. It expects .jpg although a .png
  // was chosen.
  await photo.waitFor();
  await button(page, 'Gửi').click();
  await text(page, 'Anh uống theo đơn mới này.').waitFor();

  await pressOptions('Anh uống theo đơn mới này.');
  await button(page, 'Chỉnh sửa').click();
  // The sheet is opened a second time only to see that the picture was saved with the answer, and
  // is left without sending.
  await photo.waitFor();
  await goBack(page);
  await pressOptions('Anh uống theo đơn mới này.');
  await button(page, 'Lịch sử').click();
  await text(page, 'Anh uống thuốc theo đơn này.').waitFor();
  await goBack(page);
  // The first such button on the page leads to the files of the whole topic, unlike pressOptions,
  // which opens the menu of a single message.
  await button(page, /^Tuỳ chọn/)
    .first()
    .click();
  await button(page, 'Ảnh & file đính kèm').click();
  await photo.waitFor();
});
