import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';

const { signIn } = journeys();

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const goBack = (page: Page) => button(page, 'Quay lại').last().click();

/** The doctor with notices of every group, with the account as a tab. */
const openNotices = async () => {
  const page = await signIn();
  await page.route('**/mobile/v2/me', async (route) => {
    const me = await (await route.fetch()).json();
    await route.fulfill({ json: { ...me, is_conf_newuser: true } });
  });
  await page.reload();
  await page.getByRole('tab', { name: 'Tài khoản' }).click();
  await button(page, /^Thông báo/).click();
  return page;
};

test('an opened notice shows what it is about and is read from then on', async () => {
  const page = await openNotices();
  const notice = 'Triệu chứng mới: chóng mặt';
  await button(page, /^Hồ sơ Sức khỏe/).click();
  await button(page, new RegExp(`^Chưa đọc ${notice}`)).click();
  await button(page, new RegExp(notice)).waitFor({ state: 'hidden' });
  await goBack(page);
  await button(page, new RegExp(`^Đã đọc ${notice}`)).waitFor();
  await goBack(page);

  await button(page, /^Thông báo Hệ thống/).click();
  await button(page, /Tài liệu mới về đái tháo đường/).click();
  await page.getByRole('link', { name: 'https://www.who.int/health-topics/diabetes' }).waitFor();
});

test('a doctor reads the notices of each group and marks all as read', async () => {
  const page = await openNotices();
  const groups = {
    'Hồ sơ Sức khỏe': 'Chỉ số vượt ngưỡng',
    'Lịch hẹn': 'Tư vấn online',
    'Hội chẩn/Họp': 'Hội chẩn sắp diễn ra',
    'Workspace, Organization': 'Yêu cầu tham gia workspace',
    Circle: 'Lời mời tham gia circle',
    'Thông báo Hệ thống': 'Tuần lễ tiêm chủng',
  };
  for (const [group, notice] of Object.entries(groups)) {
    await button(page, new RegExp(`^${group}.* \\d+$`)).click();
    await button(page, new RegExp(`^Chưa đọc ${notice}`))
      .first()
      .waitFor();
    await goBack(page);
  }

  await button(page, /^Lịch hẹn/).click();
  await button(page, 'Đánh dấu tất cả là đã đọc').click();
  await button(page, /^Chưa đọc/)
    .first()
    .waitFor({ state: 'detached' });
  await goBack(page);
  await button(page, /^Circle Các tương tác trong Circle$/).waitFor();
});
