/*
 * Browser tests of a circle's documents: folders, uploads, deleting, reading, long lists and links
 * to pages. Many steps have the back end fail, stay silent or lose an answer, and then check that
 * a second try leaves one entry and not two. Two doctors work side by side where one has to see
 * what the other has added. The last test replaces a page's way of opening tabs, to act like a
 * browser that allows it only during a press.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';
import { button, goBack, text } from './seen.ts';

const { signIn, closePhone, control, ask, address } = journeys();

const CIRCLE = { circle_id: 8501, isMember: true };

const openDocuments = async (email?: string) => {
  const page = await signIn(email);
  await openRoute(page, 'CircleDetail', CIRCLE);
  await button(page, 'Tài nguyên').click();
  await button(page, /^Phác đồ điều trị/).waitFor();
  return page;
};

const add = async (page: Page, what: string) => {
  await button(page, 'Tải lên tài nguyên').click();
  await button(page, what).click();
};

/** A real document of the sample data under another name */
const upload = async (page: Page, name: string) => {
  const sample = await fetch(`${address()}/web/chat/tai-kham.pdf`);
  const buffer = Buffer.from(await sample.arrayBuffer());
  await add(page, 'Tải tệp lên');
  // The wait for the file dialog has to begin before the press that opens it.
  const chooser = page.waitForEvent('filechooser');
  await button(page, /^Tài liệu$/).click();
  await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer });
};

test('a doctor shares a document in a new folder, and a colleague reads it', async () => {
  const [owner, colleague] = await Promise.all([
    openDocuments(),
    openDocuments('lan.pham@zeva.test'),
  ]);
  await add(owner, 'Tạo thư mục');
  await owner.getByLabel('Tên folder').fill('Hội thảo');
  // The answer to the first try gets lost, so the doctor sees an error and sends the same name
  // again with Enter. The count below shows that there is one folder and not two.
  await control('lose-answer', { path: 'folder/create' });
  await button(owner, 'Tạo mới').click();
  await text(owner, 'Kết nối của bạn không ổn định').waitFor();
  await owner.getByLabel('Tên folder').press('Enter');
  await button(owner, /^Hội thảo/).waitFor();
  assert.equal(await button(owner, /^Hội thảo/).count(), 1);
  await button(owner, /^Hội thảo/).click();
  await text(owner, 'Không có tệp nào').waitFor();
  await upload(owner, 'Bài 1: Bướu giáp (bản cuối).pdf');
  await button(owner, /^Bài 1: Bướu giáp/).waitFor();

  // Leaving and opening the documents again makes the colleague's list show what has come in
  // since.
  await goBack(colleague);
  await button(colleague, 'Tài nguyên').click();
  await button(colleague, /^Hội thảo/).click();
  await button(colleague, /^Bài 1: Bướu giáp/).click();
  await colleague.getByRole('img', { name: /^Trang 1/ }).waitFor();
  await goBack(colleague);
  // The colleague didn't upload this file, and is offered no options for it.
  assert.equal(await button(colleague, /^Tuỳ chọn/).count(), 0);
});

test('an upload that breaks off is tried again or given up, and never there twice', async () => {
  const page = await openDocuments();
  // A locator is looked up anew at each use, so the same one serves for the file appearing, being
  // counted and disappearing.
  const file = button(page, /^Giáo trình\.pdf/);
  await control('next-answer', { path: 'storage/buckets', status: 500 });
  await upload(page, 'Giáo trình.pdf');
  const retry = button(page, 'Thử lại: Giáo trình.pdf');
  await retry.waitFor();
  // Going back with an unfinished upload brings up a question, and the doctor stays.
  await goBack(page);
  await button(page, 'Ở lại').click();
  // Now the file itself gets through, but the answer to its entry in the list is lost. The retry
  // notice has to go away, and the file be there once.
  await control('lose-answer', { path: 'create/single' });
  await retry.click();
  await file.waitFor();
  await retry.waitFor({ state: 'detached' });
  assert.equal(await file.count(), 1);

  // The answer gets lost, and the app can't look either, so it doesn't know whether the file was
  // added.
  await control('lose-answer', { path: 'create/single' });
  await control('fail', { path: '/attachment', status: 0 });
  await upload(page, 'Bản nháp.pdf');
  await button(page, 'Thử lại: Bản nháp.pdf').waitFor();
  // The list can be had again before the upload is given up, so the app can find out whether the
  // file was added.
  await control('fail', { path: '/attachment' });
  await button(page, 'Hủy: Bản nháp.pdf').click();
  await text(page, 'Bản nháp.pdf').waitFor({ state: 'detached' });

  // An upload without an answer stays in progress, so leaving and cancelling can be tried while it
  // still runs.
  await control('next-answer', { path: 'storage/buckets', silent: true });
  await upload(page, 'Nhầm.pdf');
  await page.getByRole('progressbar', { name: 'Nhầm.pdf' }).waitFor();
  await goBack(page);
  await button(page, 'Ở lại').click();
  await button(page, 'Hủy: Nhầm.pdf').click();
  await text(page, 'Nhầm.pdf').waitFor({ state: 'detached' });

  // The answer to the deletion gets lost as well, and still the row has to go.
  await control('lose-answer', { path: '/delete' });
  await button(page, 'Tuỳ chọn: Giáo trình.pdf').click();
  await button(page, 'Xóa').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Xoá' }).click();
  await file.waitFor({ state: 'detached' });
});

test('the documents of a conference room are read only, and thousands scroll on', async () => {
  const page = await signIn();
  await openRoute(page, 'CircleDocument', { circle_id: 8601, isConference: true });
  await button(page, /^Bài trình bày/).click();
  await button(page, /^Mở đầu\.pdf/).waitFor();
  assert.equal(await button(page, 'Tải lên tài nguyên').count(), 0);

  await openRoute(page, 'CircleDocument', { circle_id: 8506 });
  await opens(page, 'CircleDocument', { circle_id: 8506 });
  // Waits for the newest entry and puts the pointer on the list, so that the wheel scrolls it.
  await button(page, /^Bản tin hô hấp số 2400/).hover();
  // Matches the numbers 2100 to 2299. The list begins at 2400, so the first match is 101 entries
  // further down.
  const furtherDown = page.getByText(/số 2[12]\d\d\./).first();
  // At most 60 turns of 1500 pixels, each with a short pause for further rows to load. If that
  // isn't enough, the wait after the loop fails the test.
  for (let turn = 0; turn < 60 && !(await furtherDown.isVisible()); turn += 1) {
    await page.mouse.wheel(0, 1500);
    await page.waitForTimeout(100);
  }
  await furtherDown.waitFor();
});

test('a page that a colleague has linked to opens at once', async () => {
  const page = await openDocuments();
  // Collects the tabs that the page opens. The linked picture has to be shown within the app, so
  // the list must still be empty after it.
  const tabs: string[] = [];
  page.on('popup', (tab) => tabs.push(tab.url()));
  const site = 'https://hue.test';
  // The pages come from another origin, and without this header the app's scripts couldn't read
  // their answers.
  const headers = { 'Access-Control-Allow-Origin': '*' };
  await page.context().route(`${site}/**`, (route) => route.fulfill({ body: 'Huế', headers }));
  const links = { 'Thang điểm': `${site}/1`, 'Phác đồ mới': `${site}/2.png` };
  for (const [name, url] of Object.entries(links))
    await ask(
      'api/doctor/circle-attachment/create/single',
      { circle_id: CIRCLE.circle_id, folder_id: 0, type: 2, name, url },
      'lan.pham',
    );
  await goBack(page);
  await button(page, 'Tài nguyên').click();

  const saved = page.waitForEvent('download');
  await button(page, /^Phác đồ mới/).click();
  await button(page, 'Tải xuống').click();
  assert.equal((await saved).suggestedFilename(), 'TaiLieu.png');
  await goBack(page);
  assert.deepEqual(tabs, []);

  // True once the file with the viewer's code has been fetched. The wait for it comes before the
  // press, so loading can't use up the short time in which a tab may open.
  const isLoaded = () =>
    page.evaluate(() =>
      performance.getEntriesByType('resource').some(({ name }) => name.includes('/WebViewer-')),
    );
  assert.ok(await until(isLoaded));
  // As in browsers that open a tab only right after a press
  await page.evaluate(() => {
    // The window of the hidden frame is the one that opens tabs, so its function is replaced and
    // not that of the page.
    const opener = document.querySelector<HTMLIFrameElement>('iframe[hidden]')?.contentWindow;
    if (!opener) throw new Error('Nothing opens tabs');
    const { open } = opener;
    const { port1, port2 } = new MessageChannel();
    // Null is what a browser returns for a tab that it blocks.
    opener.open = () => null;
    port1.onmessage = () => {
      opener.open = () => null;
    };
    // Puts the real function back and posts a message that takes it away again. The message
    // arrives as a task of its own, so the handlers of this press can still open a tab, but code
    // that first waits for an answer from the network can't.
    const allow = () => {
      opener.open = open;
      port2.postMessage('The press is over');
    };
    // Listening in the capture phase, it runs before the handlers on the pressed button, which
    // need the real function.
    addEventListener('click', allow, true);
  });
  const opened = page.waitForEvent('popup');
  await button(page, /^Thang điểm/).click();
  await (await opened).waitForURL(links['Thang điểm']);
  await closePhone(page);
});
