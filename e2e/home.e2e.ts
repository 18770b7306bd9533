/*
 * Checks the home page of a doctor, a partner and a conference guest: where its blocks lead, what
 * it asks the server for, and how it changes with the account. Most steps go through leadsTo,
 * which taps a block and hands back the parameters of the screen that opens, and goBack then
 * returns to the home for the next block. Two tests also listen to or rewrite the page's network
 * traffic.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';
import { opens } from './openScreen.ts';
import { button, goBack } from './seen.ts';

const { signIn } = journeys();

/** Presses a button of the home and waits for the screen behind it. */
const leadsTo = async (page: Page, name: string | RegExp, expected: string) => {
  // A name may fit several buttons, of which the first is taken. The returned parameters let a
  // caller check that the right record was opened, such as { id: 6001 }.
  await button(page, name).first().click();
  return opens(page, expected);
};

test('the blocks of the home lead into the areas of the app', async () => {
  const page = await signIn();
  // Time and date are left open, so a label beginning like "09:00 05/03/26 Nguyễn Thị Hoa" fits on
  // whatever day the test runs.
  const visit = /^\d\d:\d\d \d\d\/\d\d\/\d\d Nguyễn Thị Hoa/;
  assert.deepEqual(await leadsTo(page, visit, 'TelemedicineDetailScreen'), { id: 6001 });
  await goBack(page);

  const meeting = await leadsTo(page, /Giao ban khoa Nội/, 'DisciplinaryDetailScreen');
  assert.equal(meeting.is_meeting, true);
  await goBack(page);

  await leadsTo(page, /Giường còn trống/, 'RoomBedScreen');
  await goBack(page);
  await leadsTo(page, /^\d+ HSSK$/, 'CareplanListNew');
});

test('the home asks for nothing twice when it opens, and anew when the doctor comes back', async () => {
  const page = await signIn();
  const isFilled = () => button(page, /^14 Lịch xếp giường/).waitFor();
  // The sign-in itself asks last for the market.
  await Promise.all([isFilled(), button(page, 'Chợ nội bộ').waitFor()]);
  // What the page that is being left still asks for doesn't count.
  await page.reload({ waitUntil: 'commit' });
  const asked: string[] = [];
  page.on('request', (request) => {
    const { pathname, search } = new URL(request.url());
    // The query belongs to the key: the same path with page=1 and page=2 counts as two different
    // questions.
    if (request.method() === 'GET' && pathname.startsWith('/api/')) asked.push(pathname + search);
  });
  await isFilled();
  // Without this, a listener that heard nothing would pass, as two empty lists are equal.
  assert.ok(asked.length > 0);
  assert.deepEqual(asked.toSorted(), [...new Set(asked)].sort());

  await leadsTo(page, /^Thông báo/, 'NotificationTypeScreen');
  // The wait begins before the step back, or a quick request could go by unnoticed.
  await Promise.all([page.waitForRequest(/doctor\/statistic/), goBack(page)]);
});

test('a topic opens from the pile, with the list behind it', async () => {
  const page = await signIn();
  const covered = button(page, /^Trần Văn Minh/);
  await covered.scrollIntoViewIfNeeded();
  const { height } = (await covered.boundingBox()) ?? assert.fail('no second topic');
  // Only its lower edge can be touched.
  await covered.click({ position: { x: 100, y: height - 4 } });
  await button(page, /^Trần Văn Minh .*Bây giờ tôi uống bù được không/).waitFor();

  const { topicItem } = await leadsTo(page, /^Trần Văn Minh/, 'TopicDetails');
  assert.equal((topicItem as { ID: number }).ID, 8002);
  await goBack(page);
  // The topic was opened from the home, but going back leads to the list of topics.
  await opens(page, 'ListTopic');
});

test('the partner has a home of its own, which a doctor gets as soon as he belongs to it', async () => {
  const page = await signIn('partner@zeva.test');
  await button(page, '9+ Hộp thư').waitFor();
  await page.getByRole('tab', { name: 'Dịch vụ' }).click();
  await page.getByText('Khách sạn & Resort').waitFor();
  await page.getByRole('tab', { name: 'Bác sĩ' }).click();
  await leadsTo(page, /^Ninh Thanh Tùng Ruxacare/, 'WorkspaceMemberDetail');

  const other = await signIn();
  await button(other, /^\d+ Bệnh nhân$/).waitFor();
  // Set only once the plain home is filled. The server's real answer is passed on with just the
  // membership and the conference flag replaced, and leaving the home and returning must be enough
  // to show the other one.
  await other.route('**/mobile/v2/me', async (route) => {
    const me = await (await route.fetch()).json();
    const org_member = [{ org_id: 121, is_default: 1 }];
    await route.fulfill({ json: { ...me, org_member, is_conf_newuser: true } });
  });
  await leadsTo(other, /^Thông báo/, 'NotificationTypeScreen');
  await goBack(other);
  await other.getByText('RUXACARE Space').waitFor();
});

test('who only attends conferences finds his rooms, and the way to a complete profile', async () => {
  const page = await signIn('conference@zeva.test');
  await page.getByText('Trần Quốc Bảo').waitFor();
  await button(page, /^\d\d:\d\d \d\d\/\d\d Phiên toàn thể .*Đang diễn ra$/).waitFor();
  await leadsTo(page, /Biến chứng bàn chân/, 'ConferenceDetail');
  await goBack(page);
  await page.getByText('Còn thiếu: Số điện thoại, Ảnh đại diện').waitFor();
  await leadsTo(page, 'Hoàn thiện Profile', 'AccountDetail');
});
