/*
 * Follows one doctor through his waiting invitations: he reads about a patient while the server
 * fails, accepts that invitation and declines another. The steps build on each other, as the
 * number beside the waiting list falls from 12 to 11 to 10.
 */
import { test } from 'node:test';
import { journeys } from './app.ts';

const { signIn, control } = journeys();

test('a doctor reads about a patient, joins his care team and declines another', async () => {
  const page = await signIn();
  // The exact name matters here, since a plain string also fits longer labels that contain it. The
  // locator for plans below relies on just that.
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const invitation = (name: string) => page.getByRole('group', { name });
  const plan = (name: string) => page.getByRole('button', { name });
  const invitations = button('DANH SÁCH CHỜ');
  const waiting = (count: number) =>
    invitations.locator('..').getByText(String(count), { exact: true }).waitFor();

  await page.getByRole('tab', { name: 'HSSK' }).click();
  await waiting(12);
  await invitations.click();
  // On a bad line he reads what the list knows.
  await control('fail', { path: 'person-diseases/', status: 0 });
  await invitation('Trần Văn Minh').getByText('Tăng huyết áp').click();
  await page.getByText(/có thể đã cũ/).waitFor();
  await page.getByRole('heading', { name: 'Lời nhắn' }).waitFor();
  await control('fail', { path: 'person-diseases/' });

  await button('Thông tin bệnh nhân').click();
  await page.getByText('Lê Thị Thu').waitFor();
  await page.getByText('Vợ', { exact: true }).waitFor();
  await page.goBack();

  await button('Tham gia').click();
  await page.getByText('Bạn đã tham gia Care Team').waitFor();
  await plan('Trần Văn Minh').waitFor();
  await waiting(11);

  await invitations.click();
  await invitation('Đỗ Thị Thanh Tuyền').getByRole('button', { name: 'Từ chối' }).click();
  await page.getByText('Bạn đã từ chối tham gia Care Team').waitFor();
  // The row must be gone from the list itself before the count outside is checked.
  await invitation('Đỗ Thị Thanh Tuyền').waitFor({ state: 'detached' });
  await page.goBack();
  await waiting(10);
});
