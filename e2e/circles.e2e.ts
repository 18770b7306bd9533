/*
 * Drives the circle screens in a real browser, often as two doctors at once, so that what one of
 * them does has to show on the other's page. Locators are resolved anew at each use, and most
 * checks are waits for a name, a count in a tab or a notice. Screens are reached by tapping or
 * straight through openRoute with a fixed circle id. Calls to control prepare how the server
 * answers, so they have to stand before the tap that sends the request. Some tests build their
 * second half on what the first half left on the server, which makes the order of their steps part
 * of the check.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';
import { openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';

const { signIn, control, closePhone } = journeys();

/**
 * Playwright throws when an action finds more than one match, so hidden elements of the same name
 * are filtered out. The exact flag counts for strings only; a regular expression has to bring its
 * own anchors.
 */
const button = (page: Page, name: string | RegExp, exact = true) =>
  page.getByRole('button', { name, exact }).filter({ visible: true });
/**
 * Without exact, a string matches any part of a tab's name, whatever its case. Tabs that carry a
 * count are therefore asked for with the count or by an anchored expression.
 */
const tab = (page: Page, name: string | RegExp) =>
  page.getByRole('tab', { name }).filter({ visible: true });
const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).filter({ visible: true });

/**
 * The buttons that open this question can bear the same label, so the search is limited to the
 * dialog. Without that, the page's own button would match too.
 */
const confirm = (page: Page) =>
  page.getByRole('alertdialog').getByRole('button', { name: 'Đồng ý' });

/**
 * Leaves the page on the new circle's own screen, which is why callers go on from there or go back
 * to reach the list.
 */
const createCircle = async (page: Page, name: string) => {
  await tab(page, 'Circle').click();
  await button(page, 'Thêm Circle').click();
  await page.getByLabel('Tên Circle').fill(name);
  // Two quick taps could send two requests. The first test counts the circles in the list
  // afterwards and accepts just one.
  await button(page, 'Tạo').dblclick();
  const { circle_id } = await opens(page, 'CircleDetail');
  // The code is known by its form alone, eight capitals or digits such as K7M2Q9XA. A second
  // visible text of that form would make the locator ambiguous and the read fail.
  const code = text(page, /^[A-Z\d]{8}$/);
  return { id: Number(circle_id), code: (await code.textContent()) ?? '' };
};

test('a doctor creates a circle, another one asks to join by its code and is let in', async () => {
  const [owner, guest] = await Promise.all([signIn(), signIn('hospital@zeva.test')]);
  const { code } = await createCircle(owner, 'Tuyến yên');

  await tab(guest, 'Circle').click();
  await button(guest, 'Tham gia Circle').click();
  await guest.getByRole('radio', { name: 'Tham gia Circle' }).click();
  const field = guest.getByPlaceholder('Nhập mã Circle');
  // Seven of the eight characters are left, so the search has to come back with nothing before the
  // right code is tried.
  await field.fill(code.slice(1));
  await text(guest, /^Không tìm thấy Circle nào/).waitFor();
  // Spaces around the code, as they come along when it is pasted, mustn't keep the circle from
  // being found.
  await field.fill(` ${code} `);
  await text(guest, 'Tuyến yên').waitFor();
  // The double tap has to count as one request: the owner's tab is expected to say (1) further
  // down.
  await button(guest, 'Yêu cầu tham gia').dblclick();
  await opens(guest, 'CircleWaiting');
  await text(guest, 'Tuyến yên').waitFor();

  // What happens to the request meanwhile doesn't reach his list.
  await guest.route(/status=waiting/, (route) => route.abort());

  await owner.goBack();
  const own = button(owner, /^Tuyến yên/);
  // A count is read at once, without waiting, so the list must have loaded first. The wait takes
  // the first match because a duplicate would otherwise fail here, before the assertion with its
  // message.
  await own.first().waitFor();
  assert.equal(await own.count(), 1, 'a double tap creates one circle');
  await own.click();
  await tab(owner, 'Xin vào (1)').click();
  await button(owner, 'Đồng ý').click();
  await confirm(owner).click();
  await tab(owner, 'Thành viên (2)').click();
  await button(owner, /^Lê Thu Hà/).waitFor();

  // His list still shows the request as open, since its updates were cut off above. Withdrawing it
  // now has to end in the notice that he is a member already.
  await button(guest, 'Thu hồi').first().click();
  await text(guest, 'Bạn đã tham gia Circle này rồi').waitFor();
  await button(guest, 'OK').click();
  await guest.goBack();
  await button(guest, /^Tuyến yên/).click();
  await button(guest, /Nguyễn Minh Anh/)
    .last()
    .waitFor();
  await button(guest, /^Lê Thu Hà/).waitFor();
  // Read only after the members have appeared; on a half-loaded screen the edit button would be
  // missing for everyone.
  assert.equal(await button(guest, 'Sửa').count(), 0);
});

test('a refusal from an old list leaves in whom a colleague has just let in', async () => {
  const [owner, colleague] = await Promise.all([signIn(), signIn('duc.tran@zeva.test')]);
  const name = 'Nghiêm Xuân Hải';
  // Both pages have to show the waiting list before either doctor acts. That is what makes the
  // colleague's list an old one later.
  for (const page of [owner, colleague]) {
    await openRoute(page, 'CircleDetail', { circle_id: 8502, isMember: true });
    await button(page, /^\d người đang xin vào Circle/).click();
    await text(page, name).waitFor();
  }
  await button(owner, 'Đồng ý').first().click();
  await confirm(owner).click();
  await text(owner, name).waitFor({ state: 'detached' });

  // On this old list the first entry is still the person the owner has just admitted. The refusal
  // must fail with a notice, and the search among the members further down shows that he stayed
  // in.
  await button(colleague, 'Từ chối').first().click();
  await confirm(colleague).click();
  await text(colleague, /^Thành viên này vừa được xử lý/).waitFor();
  await button(colleague, 'OK').click();
  await text(colleague, name).waitFor({ state: 'detached' });
  // Both admit him, and the second one isn't told of an error.
  for (const page of [owner, colleague]) {
    // No first() here: exactly one request may be left on each page, or the click fails as
    // ambiguous.
    await button(page, 'Đồng ý').click();
    await confirm(page).click();
    await button(page, 'Đồng ý').waitFor({ state: 'detached' });
    assert.equal(await page.getByRole('alertdialog').count(), 0);
  }
  // The server says why it refuses.
  for (const page of [owner, colleague]) {
    // Again both lists are opened before anything is withdrawn, so that the second withdrawal
    // meets an entry that is already gone.
    await tab(page, /^Đã mời/).click();
    await button(page, 'Thu hồi').first().waitFor();
  }
  for (const page of [owner, colleague]) {
    // The listener has to exist before the click, or a quick answer would be missed. Waiting for
    // it in each turn fixes the order: the owner's withdrawal is answered first, and the
    // colleague's is the one refused.
    const isAnswered = page.waitForResponse(/doctor\/reject/);
    await button(page, 'Thu hồi').first().click();
    await confirm(page).click();
    await isAnswered;
  }
  await text(colleague, 'Thành viên này không còn trong danh sách.').waitFor();
  await button(colleague, 'OK').click();

  await tab(colleague, /^Chuyên gia/).click();
  // isVisible answers at once instead of waiting, so the list is scrolled on by 300 pixels until
  // the name turns up.
  while (!(await text(colleague, name).isVisible())) await colleague.mouse.wheel(0, 300);

  // A member who is removed while he looks at the circle sees it with the notice that tells by whom.
  await tab(owner, /^Chuyên gia/).click();
  // The remove button stands beside the name, not inside it. Stepping up to the parent limits the
  // next search to this member's row.
  const member = button(owner, /^Trần Anh Đức/).locator('..');
  await member.getByRole('button', { name: 'Xóa' }).click();
  await confirm(owner).click();
  await member.waitFor({ state: 'detached' });
  // Nothing is tapped on the colleague's page after his removal: it has to take the button away by
  // itself.
  await button(colleague, 'Rời Circle').waitFor({ state: 'detached' });
});

test('on a slow line, no button of a circle moves once it can be pressed', async () => {
  const page = await signIn();
  let asked = 0;
  await page.route(/\/api\//, async (route) => {
    asked += 1;
    // The delays go 400, 600, 800 and 200 ms, then start over. A fourth request can thus overtake
    // the third, and the parts of the screen arrive out of order. The route is set after the
    // sign-in, which stays fast.
    await wait(200 + (asked % 4) * 200);
    await route.continue();
  });
  await openRoute(page, 'CircleDetail', { circle_id: 8502, isMember: true });
  // Gives the top edge of each button in pixels. The positions are taken as soon as the first
  // button can be pressed and again when the members are there, and must be equal to the fraction.
  const places = () =>
    Promise.all(
      ['Q&A', 'Xem thêm', 'Thêm thành viên'].map(
        async (name) => (await button(page, name).first().boundingBox())?.y,
      ),
    );
  await button(page, 'Q&A').waitFor();
  const first = await places();
  await button(page, /^Nguyễn Minh Anh/)
    .last()
    .waitFor();
  assert.deepEqual(await places(), first);
});

test('a circle can be left while its conference room is being made', async () => {
  const page = await signIn();
  await createCircle(page, 'Tuyến giáp');
  // Must be set before the tap. The request then stays without an answer, which is the only way to
  // reach the text about waiting or going back.
  await control('next-answer', { path: 'create/roomConference', silent: 'yes' });
  await button(page, 'Tạo phòng hội thảo').click();
  await text(page, /^Bạn có thể chờ thêm hoặc quay lại/).waitFor();
  await button(page, 'Quay lại').last().click();
  await button(page, /^Tuyến giáp/).waitFor();
  // After a minute without an answer it would tell a later journey that there is none.
  await closePhone(page);
});

test('an invitation lets in who has asked to join, and says who is a member', async () => {
  const page = await signIn();
  // The order matters: the first round turns a request to join into a membership, and the second
  // round meets the member whom the first one made.
  for (const news of [
    'Đã chấp nhận vào Circle: Thái Linh Chi',
    'Đã là thành viên: Thái Linh Chi',
  ]) {
    await openRoute(page, 'AddMemberToCircle', { circle_id: 8501 });
    // The invitation can be sent before the server has told the name for the address.
    await control('next-answer', { path: 'show-user-by-email', silent: 'yes' });
    await page.getByLabel('Nhập Email').fill('linhchi@ruxacare.vn');
    await button(page, 'Thêm').click();
    await button(page, 'Gửi lời mời').click();
    await text(page, news).waitFor();
  }
});

test('who has left sees nothing of the forum any more, although the answer got lost', async () => {
  const page = await signIn();
  await openRoute(page, 'CircleDetail', { circle_id: 8508, isMember: true });
  const newest = page.getByRole('heading', { name: 'Cập nhật mới nhất' });
  // Without this wait the last line could pass on a page where the forum had not loaded yet.
  await newest.waitFor();
  // Leaving a circle uses the same server path as refusing or withdrawing, so this is the one
  // whose answer has to get lost.
  await control('lose-answer', { path: 'circle/doctor/reject' });
  await button(page, 'Rời Circle').click();
  await confirm(page).click();
  await newest.waitFor({ state: 'detached' });
});

test('an invited doctor joins and leaves; only “yes” deletes the circle', async () => {
  const owner = await signIn();
  const { id } = await createCircle(owner, 'Da liễu nội tiết');
  await button(owner, 'Thêm thành viên').click();
  const address = owner.getByLabel('Nhập Email');
  // The address lacks its last part, so adding it must bring a notice, which has to be closed
  // before the field can be used again.
  await address.fill('linhchi@ruxacare');
  await button(owner, 'Thêm').click();
  await button(owner, 'OK').click();
  await address.fill('linhchi@ruxacare.vn');
  await button(owner, 'Thêm').click();
  await text(owner, 'Thái Linh Chi').waitFor();
  await button(owner, 'Gửi lời mời').click();
  await tab(owner, 'Đã mời (1)').waitFor();
  await text(owner, 'Thái Linh Chi').waitFor();

  // The second doctor signs in only now, so the invitation already exists when the list of
  // invitations opens.
  const guest = await signIn('linhchi@ruxacare.vn');
  await openRoute(guest, 'CircleInvitation');
  await button(guest, 'Tham gia').click();
  await opens(guest, 'CircleDetail');
  await button(guest, 'Rời Circle').click();
  await confirm(guest).click();
  await opens(guest, 'CircleInvitation');
  await text(guest, 'Danh sách trống').waitFor();

  await button(owner, 'Sửa').click();
  // A name of nothing but spaces must be turned down just like an empty one.
  await owner.getByLabel('Tên Circle').fill('   ');
  await button(owner, 'Lưu').click();
  await button(owner, 'OK').click();
  await owner.getByLabel('Tên Circle').fill('Da liễu nội tiết');
  const remove = async (word: string) => {
    await button(owner, 'Xóa Circle').click();
    await owner.getByLabel(/^Nhập "Yes"/).fill(word);
    // The accent sits on another letter here than in the label of the button that opens the
    // dialog. Names are compared character by character, so the two spellings can't be swapped.
    await owner.getByRole('alertdialog').getByRole('button', { name: 'Xoá' }).click();
  };
  // This is the Vietnamese word for yes, and still it must not delete anything. The save button
  // shows that the doctor is still on the edit screen.
  await remove('có');
  await button(owner, 'Lưu').waitFor();
  await remove('Yes');
  // Another circle has to be visible first, as proof that the list has loaded; only then does a
  // count of zero mean that the circle is gone.
  await button(owner, /^Nội tiết thực hành/).waitFor();
  assert.equal(await button(owner, /^Da liễu nội tiết/).count(), 0);
  await openRoute(guest, 'CircleDetail', { circle_id: id, isMember: true });
  await text(guest, /^Circle này không còn tồn tại/).waitFor();
});

test('a circle whose answer gets lost is there once when the doctor tries again', async () => {
  const page = await signIn();
  await tab(page, 'Circle').click();
  await button(page, 'Thêm Circle').click();
  await page.getByLabel('Tên Circle').fill('Loãng xương');
  // The server gets the request while the page is left without its answer, so the doctor can't
  // know whether the circle exists. The second tap must lead to that same circle and not make
  // another.
  await control('lose-answer', { path: 'circle/doctor/create' });
  await button(page, 'Tạo').click();
  await text(page, /^Kết nối của bạn không ổn định/).waitFor();
  await button(page, 'Tạo').click();
  await opens(page, 'CircleDetail');
  await page.goBack();
  const own = button(page, /^Loãng xương/);
  await own.first().waitFor();
  assert.equal(await own.count(), 1);
});
