/*
 * Checks that the explore lists lead to their members' profiles, and that a long list is read page
 * by page and searched on the server. The first test runs the same path for each row of a table.
 * The second listens to the page's requests from before the list opens, and compares the keywords
 * and page numbers asked for with those that scrolling and searching should cause.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from './app.ts';
import { openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';
import { button } from './seen.ts';

const { signIn } = journeys();

/**
 * Each row holds the route of a list, the entry to press there and a member whose profile must
 * open from it.
 */
const lists = [
  ['ExploreCircleList', /^Nội tiết thực hành/, 'Phạm Thị Ngọc Lan'],
  ['ExploreOrganizationList', /^Bệnh viện Đa khoa Minh Tâm/, 'Trần Anh Đức'],
  ['ExploreWorkspaceList', /^Khoa Nội/, 'Võ Mạnh Hùng'],
] as const;

test('circles, organisations and workspaces lead to the profiles of their members', async () => {
  const page = await signIn();
  for (const [list, entry, member] of lists) {
    await openRoute(page, list);
    await button(page, entry).click();
    await button(page, new RegExp(`^${member}`)).click();
    await opens(page, 'WorkspaceMemberDetail');
  }
});

test('a long list loads on at its end, and a search finds what is not loaded yet', async () => {
  const page = await signIn();
  const asked: string[] = [];
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url());
    // Noted as keyword, space, page: the first page without a search gives ' 1'.
    if (pathname.endsWith('/doctor/list'))
      asked.push(`${searchParams.get('keyword')} ${searchParams.get('page_num')}`);
  });
  await openRoute(page, 'ExploreCircleList');
  await button(page, /^Nội tiết thực hành/).hover();
  // The wheel turns what lies under the pointer, hence the hover before it. The loop ends when the
  // entry from further down is in sight.
  while (!(await button(page, /^Đào tạo liên tục/).isVisible())) await page.mouse.wheel(0, 600);

  await button(page, 'Tìm kiếm').last().click();
  // At once, as keyboards put in what they suggest: on a busy machine single letters come too slowly.
  await page.getByRole('textbox', { name: 'Tìm kiếm' }).last().fill('lão khoa ');
  await button(page, /^Đào tạo liên tục/).waitFor({ state: 'detached' });
  await button(page, /^Lão khoa/).waitFor();
  // A list that stays open for long is read again.
  assert.deepEqual([...new Set(asked)], [' 1', ' 2', 'lão khoa 1']);
});
