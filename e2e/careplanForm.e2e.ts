/*
 * Drives the care plan form in a browser, first through creating and editing a plan, then from a
 * plan of another house than the chosen one. The first test is one long chain: it creates a plan
 * despite a refused and a lost answer, newestPlan fetches that plan, and the edit screen receives
 * it as a route parameter. Controls are found by their Vietnamese labels, and control sets how the
 * back end treats a request before the test sends it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import type { PersonDisease } from '../src/api/records/carePlans.ts';
import { journeys } from './app.ts';
import { openRoute } from './appObjects.ts';
import { button } from './seen.ts';

const { signIn, control, ask } = journeys();

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** The newest plan as the server knows it. */
const newestPlan = async (): Promise<PersonDisease> =>
  (await ask('api/doctor/person-diseases?is_accepted=1&limit=1')).data[0];

test('a doctor creates a care plan from a template and changes it later', async () => {
  const page = await signIn();
  await page.getByRole('tab', { name: 'HSSK' }).click();
  await button(page, 'Tạo hồ sơ').click();
  await button(page, /^Tên bệnh nhân/).click();
  await button(page, 'Tìm kiếm').click();
  await field(page, 'Tìm kiếm').fill('minh');
  await button(page, /^Trần Văn Minh/).click();
  await button(page, /^Sử dụng mẫu/).click();
  await page.getByRole('radio', { name: 'Gút mạn tính' }).click();
  await button(page, 'Áp dụng').click();
  await button(page, 'Tiếp tục').click();

  await field(page, 'Tình trạng hiện tại').fill('Còn đau khớp cổ chân');
  /** Puts himself among the treating doctors, or takes himself out. */
  const treating = async () => {
    await button(page, /^Bác sĩ điều trị/).click();
    await button(page, 'Tìm kiếm').click();
    await field(page, 'Tìm kiếm').fill('minh anh');
    // A click flips the box, whereas check() would only tick it. So the same steps add him on the
    // first call, remove him on the second and add him again on the third.
    await page.getByRole('checkbox', { name: /^Nguyễn Minh Anh/ }).click();
    await button(page, 'Lưu').click();
  };
  await treating();
  await button(page, /^Mã bệnh/).click();
  await button(page, 'Tìm kiếm').click();
  await field(page, 'Tìm kiếm mã bệnh').fill('M10');
  await button(page, 'M10 Gút').click();
  await button(page, 'Bác sĩ điều trị: Nguyễn Minh Anh').waitFor();
  // The test never typed a treatment, so this text has to be filled in by the form and still be
  // there after doctor and disease code were chosen.
  assert.match(await field(page, 'Điều trị').inputValue(), /^Allopurinol/);

  const create = button(page, 'Tạo Hồ Sơ Sức Khỏe');
  // A refused request must leave the form open with what was typed, or the doctor would have to
  // write it again.
  await control('next-answer', { path: 'api/go/person-disease', status: 500 });
  await create.click();
  await page.getByText('Tạo hồ sơ sức khỏe thất bại').waitFor();
  assert.equal(await field(page, 'Tình trạng hiện tại').inputValue(), 'Còn đau khớp cổ chân');
  await control('lose-answer', { path: 'api/go/person-disease' });
  // The listener has to exist before the click, because a request that fails quickly would
  // otherwise be over before anyone waits for it.
  const lost = page.waitForEvent('requestfailed');
  await create.click();
  await lost;
  await create.dblclick();
  await page.getByText('Tạo hồ sơ sức khỏe thành công').waitFor();
  const row = button(page, /^Trần Văn Minh.*Gút/);
  await row.waitFor();
  // By now the button was clicked four times: once refused, once with its answer lost, and twice
  // in the double click. Exactly one plan may come of it.
  assert.equal(await row.count(), 1);

  await openRoute(page, 'CarePlanEdit', { careplan: await newestPlan(), isMain: true });
  assert.equal(await field(page, 'Tên hồ sơ').inputValue(), 'Gút');
  await field(page, 'Tên hồ sơ').fill('Gút, theo dõi mỗi tháng');
  await page.goBack();
  // A locator is looked up anew at each use, so this one serves both the dialog on leaving and the
  // later one about the missing role.
  const stay = page.getByRole('alertdialog').getByRole('button', { name: 'Ở lại' });
  await stay.click();

  // Without himself in the team, he would never see the plan again.
  await treating();
  await button(page, 'Cập nhật').click();
  await page.getByText('không có vai trò nào').waitFor();
  await stay.click();
  await treating();
  await button(page, 'Cập nhật').click();
  await button(page, /^Trần Văn Minh.*Gút, theo dõi mỗi tháng$/).waitFor();
});

test('from a plan of his other house, a doctor books there and finds its colleagues', async () => {
  const page = await signIn();
  await openRoute(page, 'WorkspaceListingScreen');
  await page.getByRole('radio', { name: /Bình An/ }).click();
  await button(page, 'Xác nhận').click();

  await openRoute(page, 'CareplanParticipatingDetail', { person_diseases_id: 7001 });
  // The plan is opened after the workspace was switched, so the room offered here and the
  // colleague found below must follow the plan and not the chosen house.
  await button(page, 'Đặt lịch').click();
  await button(page, /^Chọn phòng tư vấn.*Phòng khám Nội tiết 1/).waitFor();
  await page.goBack();

  await button(page, 'Cập nhật').click();
  await button(page, /^Người hỗ trợ/).click();
  await button(page, 'Tìm kiếm').click();
  await field(page, 'Tìm kiếm').fill('ngọc lan');
  await page.getByRole('checkbox', { name: /^Phạm Thị Ngọc Lan/ }).waitFor();
});
