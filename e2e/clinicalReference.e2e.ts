/*
 * Checks the clinical reference from the first typed letters to the sources of a topic, and then
 * how its result pages load. The first test walks a long trail of screens and returns by the same
 * steps, so each tap on the way back has to match one taken forward. The second lets a search fail
 * once and then records the page offsets that the browser asks for while the list is scrolled.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { button } from './seen.ts';

const { signIn, control } = journeys();

/**
 * Matches part of a text and takes the first hit, so its count is 0 or 1 and it can't be
 * ambiguous. Short words need an anchored expression, or they would match inside a longer
 * sentence.
 */
const text = (page: Page, words: string | RegExp) =>
  page.getByText(words).filter({ visible: true }).first();
const heading = (page: Page, name: string | RegExp) =>
  page.getByRole('heading', { name }).filter({ visible: true });

const openSearch = async () => {
  const page = await signIn();
  await button(page, 'UpToDate search').click();
  return page;
};

const field = (page: Page) => page.getByLabel('Nhập từ khoá').filter({ visible: true });

test('a doctor finds a topic while he types, and follows it to its sources', async () => {
  const page = await openSearch();
  await field(page).fill('bạch');
  await text(page, 'Danh sách trống').waitFor();
  // An unfinished word is enough for the suggestion, which is then tapped instead of typed to its
  // end.
  await field(page).fill('suy ti');
  await button(page, 'suy tim').click();
  await heading(page, 'suy tim').waitFor();
  await button(page, 'Suy tim phân suất tống máu giảm').first().click();

  await text(page, 'Nội dung mẫu để chạy thử').waitFor();
  // The anchors pick the reference mark itself and not the same digits inside a value such as
  // 12,35.
  await text(page, /^2,3$/).click();
  await text(page, '25176015').waitFor();
  await button(page, 'Quay lại').click();
  await text(page, 'Mức 1A').click();
  await text(page, 'Bằng chứng chất lượng cao').waitFor();
  await button(page, 'Quay lại').click();
  await text(page, /Xem hình/).click();
  const picture = page.locator('img[src*="contents/images/103.png"]').first();
  // It is enough that the image is in the page; whether it is painted isn't checked.
  await picture.waitFor({ state: 'attached' });
  await button(page, 'Quay lại').click();
  await text(page, 'Về phần tóm tắt').click();
  await text(page, "Can't open link").waitFor();
  await text(page, /^Rung nhĩ$/).click();
  await text(page, 'CHA₂DS₂-VASc').waitFor();
  // Topics link to each other: the way back leads through them all.
  await text(page, /^Suy tim phân suất tống máu giảm$/).click();
  // The first topic is now open for the second time, above the other one. Going back must show the
  // second topic, then the first again, and two more steps lead past the results to the search
  // field.
  await text(page, 'NT-proBNP').waitFor();
  await button(page, 'Quay lại').click();
  await text(page, 'CHA₂DS₂-VASc').waitFor();
  await button(page, 'Quay lại').click();
  await text(page, 'NT-proBNP').waitFor();

  // What was looked up comes first the next time.
  await button(page, 'Quay lại').click();
  await button(page, 'Quay lại').click();
  // With an empty field the earlier searches are listed, and the one made above must be there to
  // be deleted.
  await field(page).fill('');
  await button(page, 'Xoá: suy tim').click();
  await button(page, 'Xoá: suy tim').waitFor({ state: 'detached' });
});

test('pages of results are asked for once, and a failure is no empty answer', async () => {
  const page = await openSearch();
  await control('next-answer', { path: 'auto_complete', status: 500 });
  await field(page).fill('tăng huyết áp');
  await button(page, 'Thử lại').waitFor();
  // A failed search must not look like one that found nothing.
  assert.equal(await text(page, 'Danh sách trống').count(), 0);
  await button(page, 'Thử lại').click();

  const asked: string[] = [];
  page.on('request', (request) => {
    // Requests without this parameter are ignored. The value is a string, so even an offset of "0"
    // would be recorded.
    const offset = new URL(request.url()).searchParams.get('searchOffset');
    if (offset) asked.push(offset);
  });
  await button(page, /^tăng huyết áp$/).click();
  await text(page, '130–139').or(text(page, 'Bình thường cao')).first().waitFor();
  // The wheel acts on what lies under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(200, 500);
  const isAtEnd = await until(async () => {
    await page.mouse.wheel(0, 3000);
    return asked.length >= 3;
  });
  assert.ok(isAtEnd, `asked for ${asked}`);
  // Three pages have been asked for by now. Five more turns at the end of the list would reveal a
  // repeated or a fourth request.
  for (let turn = 0; turn < 5; turn++) {
    await page.mouse.wheel(0, 3000);
    await page.waitForTimeout(100);
  }
  // Compares order and number too: a page asked for twice, such as 1, 2, 2, 3, would fail.
  assert.deepEqual(asked, ['1', '2', '3']);
});
