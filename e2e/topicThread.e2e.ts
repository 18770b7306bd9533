/*
 * Follows a doctor from a notice into a thread of comments, and from there to a paper, an invoice
 * and a call. He acts in the browser, while the control and ask calls work on the server: they add
 * a patient's comment, make a request fail or look up a topic. Tests that depend on such a change
 * make it first and then look for its effect on the page.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import type { DoctorTopic } from '../src/api/records/topics.ts';
import { journeys } from './app.ts';
import { openRoute } from './appObjects.ts';
import { button, holdAnswers, text } from './seen.ts';

const { openPhone, signIn, control, ask } = journeys();

/**
 * Granted in advance, so that no question from the browser about camera or microphone holds up the
 * call.
 */
const DEVICES = { permissions: ['camera', 'microphone'] };
const PLAN = 7001;
const VISIT = 6001;
const HOA = 'Nguyễn Thị Hoa';

const composer = (page: Page) => page.getByRole('dialog').getByRole('textbox');
const comments = (page: Page, text: string | RegExp) =>
  page.getByRole('listitem').filter({ hasText: text });

/** The topic with which the patient booked the visit. */
const visitTopic = async () => {
  const topics = await ask(`api/doctor/person-diseases/${PLAN}/topics?limit=100`);
  // Topics without an attachment or an invoice are passed over, as undefined never equals 6001. If
  // none of the topics fetched belongs to the visit, find returns undefined and reading its id
  // throws, which ends the test here.
  return topics.data.find(({ attach }: DoctorTopic) => attach?.invoice?.appt_id === VISIT).id;
};

const openNotice = async (page: Page, title: string | RegExp) => {
  await openRoute(page, 'NotificationScreen', { type: 'health_records', from: 'AccountScreen' });
  await button(page, title).first().click();
};

test('a notice leads into the thread, where an answer stays until it is sent', async () => {
  const page = await signIn();
  // Has to be in place before the notice is opened. The topic's own answer is held back until the
  // comments are on the screen, and then let go by calling answerTopic.
  const answerTopic = await holdAnswers(page, /topics\/\d+\/show/);
  await openNotice(page, /Nguyễn Thị Hoa đã trả lời/);
  await comments(page, HOA).first().waitFor();
  await answerTopic();
  // Though it comes last, the question is in sight above the comments.
  const question = await page.getByText(`${HOA} (Bệnh nhân)`).boundingBox();
  // The box is null when the question isn't visible, and its y is negative when it begins above
  // the window's upper edge. Both would mean that the doctor has to scroll to find it.
  assert.ok(question && question.y > 0);

  await button(page, 'Nhập câu trả lời của bạn ...').click();
  await composer(page).fill('Tốt rồi, cô giữ như vậy nhé.');
  // Waited for before the press, since the chooser may open at once.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Tài liệu').click();
  const content = { mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };
  await (await chooser).setFiles({ name: 'Thực đơn.PDF', ...content });
  await button(page, 'Xoá: Thực đơn.PDF').waitFor();
  // Only the next request to this path fails. The text must then still be in the box and no
  // comment in the list, and the following try goes through with the same text and paper.
  await control('next-answer', { path: 'comments/create', status: 500 });
  await button(page, 'Gửi').click();
  await page.getByRole('dialog').getByRole('alert').waitFor();
  assert.equal(await composer(page).inputValue(), 'Tốt rồi, cô giữ như vậy nhé.');
  assert.equal(await comments(page, 'giữ như vậy').count(), 0);

  // Two quick presses may send only one comment. The count comes after the patient's reply, by
  // which time a second copy would have had time to show up.
  await button(page, 'Gửi').dblclick();
  const own = comments(page, 'giữ như vậy');
  await own.getByRole('button', { name: 'Tải xuống: Thực đơn.PDF' }).waitFor();
  await comments(page, /Dạ, |Vâng ạ|Tôi hiểu rồi/).waitFor();
  assert.equal(await own.count(), 1);
  // He is reading it already.
  assert.equal(await page.getByRole('alert').count(), 0);

  await own.getByRole('button', { name: 'Chỉnh sửa' }).click();
  // The first button belongs to the comment and opens a dialog, which has a button of the same
  // name; hence the search within the dialog.
  await page.getByRole('dialog').getByRole('button', { name: 'Chỉnh sửa' }).click();
  await page.getByRole('textbox', { name: 'Nội dung' }).fill('Cô giữ như vậy thêm một tuần.');
  await button(page, 'Gửi').click();
  await comments(page, 'thêm một tuần').waitFor();
});

test('a paper from a thread says whose it is: it may hold nothing but values', async () => {
  const page = await signIn();
  await openRoute(page, 'TopicDetail', { topic_id: 8003 });
  await button(page, 'Xét nghiệm máu.pdf').click();
  await page.getByRole('img', { name: /^Trang 1/ }).waitFor();
  await text(page, 'Lê Thị Lan').waitFor();
});

test('from the patient’s word on a booked visit to its invoice and into the call', async () => {
  const page = await signIn('doctor@zeva.test', DEVICES);
  const topic_id = await visitTopic();
  await control('topic-comment', { topic_id, content: 'Tôi đã sẵn sàng ạ.' });
  await openNotice(page, /Tôi đã sẵn sàng ạ/);
  await comments(page, 'Tôi đã sẵn sàng ạ.').waitFor();
  await page.getByText('Đã thanh toán').waitFor();
  await button(page, 'Hóa đơn').click();
  await page.getByRole('heading', { name: /hóa đơn/i }).waitFor();
  await page.goBack();

  await button(page, 'Tham gia').click();
  // The doctor joins first and is told to wait. Only then does a second phone enter the same room,
  // visit-6001, as the patient, and her name has to appear on his page.
  await page.getByText('Vui lòng chờ thêm ít phút').waitFor();
  const path = `sandbox/rooms/visit-${VISIT}?name=${HOA}&role=patient`;
  await openPhone({ ...DEVICES, path });
  await page.getByRole('tab', { name: HOA }).waitFor();
});
