/*
 * Follows a doctor through choosing, joining and losing a workspace, and through calling and
 * chatting with colleagues. The choice made in the workspace list decides what the home and the
 * colleague list show, while a form keeps the workspace it was begun in. Screens are found by
 * their accessible names; the control calls change the server's side, such as its next answer or a
 * membership, and have to be placed between the steps that they are meant to affect.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { doctors } from '../sandbox/doctors/samples.ts';
import { journeys } from './app.ts';
import { openRoute } from './appObjects.ts';
import { openScreen, opens } from './openScreen.ts';

const { signIn, control } = journeys();

const MAIN = 'Khoa Nội – Bệnh viện Đa khoa Minh Tâm';
const CLINIC = 'Phòng khám Bình An';

/**
 * Exact, because 'Workspace' is also part of 'Tham gia Workspace', and 'Chat' of 'Chat, ' with a
 * colleague's name. The last match is taken when several are in the document at once.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const workspace = (page: Page, name: string) => page.getByRole('radio', { name });
/**
 * Waits for the radio to be checked, which may come later than the tap on it.
 */
const isChosen = (page: Page, name: string) =>
  page.getByRole('radio', { name, checked: true }).waitFor();

test('home, market and colleagues follow the chosen workspace', async () => {
  const page = await signIn();
  const market = button(page, 'Chợ nội bộ');
  await market.waitFor();
  await button(page, MAIN).click();
  await isChosen(page, MAIN);
  await workspace(page, CLINIC).click();
  await isChosen(page, CLINIC);
  await button(page, 'Xác nhận').click();
  await button(page, CLINIC).waitFor();
  // A locator is looked up anew at each use, so the one that was visible under the first workspace
  // can now be awaited as hidden.
  await market.waitFor({ state: 'hidden' });

  await openRoute(page, 'GroupDoctor');
  await button(page, 'Chat, Trịnh Kiều Diễm').waitFor();
  await button(page, `Workspace ${CLINIC}`).click();
  await workspace(page, MAIN).click();
  await button(page, 'Xác nhận').click();
  await button(page, `Workspace ${MAIN}`).waitFor();
  await button(page, 'Chat, Phạm Thị Ngọc Lan').waitFor();
});

test('a market that cannot be loaded is told, and another tap brings it', async () => {
  const page = await signIn();
  await button(page, MAIN).click();
  await workspace(page, CLINIC).click();
  await isChosen(page, CLINIC);
  // Set after the clinic is chosen, so that the failure meets the tap on the main workspace and
  // not an earlier request.
  await control('next-answer', { path: 'api/go/ecom/supplier', status: 500 });
  await workspace(page, MAIN).click();
  await page.getByText('Vui lòng chạm lại vào workspace').waitFor();
  // The failed market does not undo the choice. A second tap on the workspace already chosen asks
  // again.
  await isChosen(page, MAIN);
  await button(page, 'OK').click();
  await workspace(page, MAIN).click();
  await button(page, 'Xác nhận').click();
  await button(page, 'Chợ nội bộ').waitFor();
});

test('a doctor asks by a code to join, and is let in', async () => {
  const page = await signIn();
  await button(page, MAIN).click();
  await button(page, 'Thêm').click();
  const code = page.getByLabel('Mã Workspace');
  await code.fill(' TIM12X7');
  // The blank goes before the text is cut to six characters: ' TIM12X7' gives 'TIM12X'. Cutting
  // first would leave 'TIM12'.
  assert.equal(await code.inputValue(), 'TIM12X');
  await button(page, 'Tham gia').click();
  const refusal = page.getByText('Mã Workspace không đúng vui lòng thử lại.');
  await refusal.waitFor();
  assert.equal(await code.inputValue(), 'TIM12X');

  // Typing a new code takes the old refusal away before anything is sent.
  await code.fill(' TIM123 ');
  await refusal.waitFor({ state: 'hidden' });
  await button(page, 'Tham gia').click();
  await page.getByText('Đã gửi yêu cầu tham gia workspace').waitFor();
  // Asking to join does not switch the workspace. The new one appears in the list later, with no
  // further step by the doctor.
  await isChosen(page, MAIN);

  await workspace(page, 'Trung tâm Tim mạch Sông Hàn').waitFor();
});

test('a doctor without a workspace finds the way into one, and the home goes on with it', async () => {
  const page = await signIn('tung.ninh@zeva.test');
  await button(page, 'Workspace').click();
  await button(page, 'Tham gia Workspace').click();
  await page.getByLabel('Mã Workspace').fill('NHI305');
  await button(page, 'Tham gia').click();
  await page.getByText('Bạn đã là thành viên của').waitFor();
  // This code makes him a member at once, so the home has to show the workspace on his return
  // without a choice in the list.
  await page.goBack();
  await button(page, 'Phòng khám Nhi Hướng Dương').waitFor();
});

test('a colleague is found and called', async () => {
  // The page is given the microphone beforehand, as a voice call needs it and no one is there to
  // answer the browser's question.
  const page = await signIn(undefined, { permissions: ['microphone'] });
  await button(page, 'Workspace').click();
  await page.getByText('201 Nguyễn Chí Thanh, Quận 5, TP. Hồ Chí Minh', { exact: true }).click();
  await page.getByText('Trần Anh Đức').click();
  await button(page, 'Voice Call').click();
  await page.getByRole('dialog', { name: 'Trần Anh Đức' }).waitFor();
  await page.getByText('Người dùng không liên lạc được').waitFor();
  // The call nobody can take closes its own dialog; the test does not hang up.
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await openRoute(page, 'GroupDoctor');
  await button(page, 'Tìm kiếm').click();
  // Plain 'tho' has to find 'Thọ', so the search overlooks tone marks.
  await page.getByRole('textbox', { name: 'Tìm kiếm' }).fill('tho');
  await button(page, 'Voice Call, Cù Xuân Thọ').click();
  await page.getByText('Bác sĩ chưa cài đặt ứng dụng').waitFor();
});

test('an older conversation moves to the encrypted chat once', async () => {
  const page = await signIn();
  const chatWith = async ({ id, name }: { id: number; name: string }) => {
    await openRoute(page, 'WorkspaceMemberDetail', { doctor_id: id });
    await page.getByRole('heading', { name }).waitFor();
    await button(page, 'Chat').click();
  };
  const channel = async () => {
    // The message box shows that the chat is open, before its channel is read from the screen's
    // parameters.
    await page.getByRole('textbox', { name: 'Gửi tin nhắn' }).last().waitFor();
    return (await opens(page, 'ChannelScreen')).channelId;
  };

  await chatWith(doctors.ha);
  await button(page, 'Nâng cấp Chat 2.0').click();
  await page.getByText('Quá trình chuyển đổi đã thành công').waitFor();
  const opened = await channel();
  // The second visit goes straight to the chat without the upgrade. A different channel id would
  // mean that the conversation had been moved twice.
  await chatWith(doctors.ha);
  assert.equal(await channel(), opened);

  await chatWith(doctors.binh);
  await button(page, 'Nâng cấp Chat 2.0').click();
  await page.getByText('vì Châu Thanh Bình đã lâu không hoạt động').waitFor();
  // A refused upgrade leaves the doctor on the colleague's page instead of opening a chat.
  assert.equal((await openScreen(page)).name, 'WorkspaceMemberDetail');
});

test('a form stays in the workspace in which it was begun', async () => {
  const page = await signIn();
  // The form belongs to the workspace current when it opens, so the main one must have arrived
  // first.
  await button(page, MAIN).waitFor();
  await openRoute(page, 'PatientAddScreen');
  await page.getByLabel('Họ và Tên').fill('Đỗ Thị Nhàn');
  await page.getByLabel('Số điện thoại').fill('0912345670');

  // As a push does that tells of a workspace which has let him in
  const change = async (name: string) => {
    await openRoute(page, 'WorkspaceListingScreen');
    await workspace(page, name).click();
    await isChosen(page, name);
    await button(page, 'Xác nhận').click();
  };
  await change(CLINIC);
  // Listening starts before the tap, or the request could be gone already. Requests without a body
  // count as no match.
  const sent = page.waitForRequest((request) => request.postData()?.includes('Nhàn') ?? false);
  await button(page, 'Thêm mới bệnh nhân').click();
  // 301 is the main workspace, although the clinic has been chosen since the form was opened.
  assert.equal((await sent).postDataJSON().workspace_id, 301);
  await button(page, CLINIC).waitFor();
  await change(MAIN);
});

test('whoever is taken out of his workspace goes on in another one, and hears why he is refused', async () => {
  const page = await signIn();
  await button(page, MAIN).waitFor();
  const takeOut = (workspace: string) =>
    control('leave-workspace', { email: 'doctor@zeva.test', workspace });
  await takeOut('301');
  // The app learns of the lost membership as it starts again, and moves to the clinic.
  await page.reload();
  await page.getByText(`Ứng dụng đã chuyển sang ${CLINIC}`).waitFor();
  await button(page, 'OK').click();
  await button(page, CLINIC).waitFor();

  // The home reads once more what it shows, a moment after he has left it.
  const read = page.waitForResponse(/clinics\/302$/);
  await openRoute(page, 'PatientAddScreen');
  await page.getByLabel('Họ và Tên').fill('Đỗ Thị Mận');
  await page.getByLabel('Số điện thoại').fill('0912345679');
  // This reading must end while he still belongs to the clinic. Otherwise it could meet the lost
  // membership before the form does, and the refusal would not come from saving the patient.
  await read;
  await takeOut('302');
  await button(page, 'Thêm mới bệnh nhân').click();
  await page.getByText('Bạn không còn thuộc cơ sở y tế này.').waitFor();
});
