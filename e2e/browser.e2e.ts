/*
 * Checks how the app bears what a browser does around it: foreign windows, translation, printing,
 * ended or reloaded tabs, dragged files and failed downloads. The tests stage these events with
 * request handlers, with scripts run in the page or with browser commands, and then read the
 * screen. Many effects come with a delay, so conditions are often polled with until, and listeners
 * for single events are set up before the action that causes them.
 */
import assert from 'node:assert/strict';
import { resolve } from 'node:path';
import { test } from 'node:test';
import { getDocument } from 'pdfjs-dist/legacy/build/pdf.mjs';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';
import { button, questionsOn } from './seen.ts';

const { signIn, signInAnew, closePhone, control, address } = journeys();

test('another site’s page can’t exchange the app that it has opened, nor lay its own over it', async () => {
  const context = (await signIn('doctor@zeva.test')).context();
  // The handler assigns opened without declaring it, which makes it a global of that page; the
  // evaluate below uses it to try to send the app's window elsewhere.
  const body = `<button onclick="opened = window.open('${address()}')">ZEVA</button>`;
  await context.route('http://other.test/', (route) =>
    route.fulfill({ contentType: 'text/html', body }),
  );
  const other = await context.newPage();
  await other.goto('http://other.test');
  const [app] = await Promise.all([context.waitForEvent('page'), button(other, 'ZEVA').click()]);
  await app.getByRole('tablist').waitFor();
  await other.evaluate('opened.location = "http://other.test/"');
  // A navigation takes a moment. Checked at once, the app would still be there even if it were
  // about to be replaced.
  await app.waitForTimeout(500);
  await app.getByRole('tablist').waitFor({ timeout: 1000 });
  const { headers } = await fetch(address());
  assert.match(headers.get('Content-Security-Policy') ?? '', /frame-ancestors 'self'/);
});

/** Runs in the page. As browsers do, it exchanges each text for its own, unless the page asks them not to. */
const translatePage = () => {
  const translate = (root: Node) => {
    // The texts are gathered first and replaced afterwards, because taking the walker's current
    // node out of the tree would break off the walk.
    const texts = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
    const found: Text[] = [];
    while (texts.nextNode()) found.push(texts.currentNode as Text);
    for (const text of found) {
      // Text within a font element is left alone. Otherwise the observer would translate each
      // inserted font again, without end.
      if (!text.parentElement?.translate || text.parentElement.closest('font')) continue;
      const translated = document.createElement('font');
      translated.textContent = text.data;
      // Whoever still holds the old text node now holds one outside the document: a value written
      // to it would not show. This is what the test below is about.
      text.replaceWith(translated);
    }
  };
  translate(document.body);
  new MutationObserver((changes) => {
    for (const { addedNodes } of changes) addedNodes.forEach(translate);
  }).observe(document.body, { childList: true, subtree: true });
};

test('in a browser that translates pages, a patient’s new value takes the place of the old one', async () => {
  const page = await signInAnew();
  await page.evaluate(translatePage);
  // With an empty value the pattern fits any reading, so the first wait only asks for the row
  // itself; '172/98' must follow the label directly.
  const pressure = (value: string) => button(page, new RegExp(`^Huyết áp\\s*${value}`));
  const open = () => button(page, 'Chỉ số sinh hiệu').click();
  await page.getByRole('tab', { name: 'HSSK' }).click();
  await button(page, /^Nguyễn Thị Hoa.*Đái tháo đường típ 2$/).click();
  await open();
  await pressure('').waitFor();
  await page.goBack();
  // The new value arrives after the screen has been drawn and translated once, so the second visit
  // has an old text to replace.
  await control('measure', { person: 20001, code: 'huyet_ap', value: '172/98' });
  await open();
  await pressure('172/98').waitFor();
});

/** What stands on paper, without blanks: a PDF has them within words, too. */
const printed = async (page: Page) => {
  const data = new Uint8Array(await page.pdf({ format: 'A4' }));
  const pdf = await getDocument({ data, verbosity: 0 }).promise;
  // PDF pages count from 1, hence index + 1. Promise.all keeps the order of the sheets, whichever
  // is read first.
  const sheets = Array.from({ length: pdf.numPages }, async (_, index) => {
    const { items } = await (await pdf.getPage(index + 1)).getTextContent();
    // Some items only mark structure and have no str; they add nothing.
    return items.map((item) => ('str' in item ? item.str : '')).join('');
  });
  // Patterns for this text must be written without blanks as well: "eGFR 82" is found as eGFR82.
  return (await Promise.all(sheets)).join('').replace(/\s/g, '');
};

test('results are printed to their last row, and a list that goes on says so', async () => {
  const page = await signIn();
  await page.setViewportSize({ width: 1366, height: 650 });
  await openRoute(page, 'TabCLS', { id: 11001 });
  await page.getByText('eGFR').waitFor();
  // Until the screen has slid in
  assert.ok(await until(async () => /TroponinT.*eGFR82/.test(await printed(page))));
  await openRoute(page, 'MedicineList', { person_diseases_id: 7001, person_id: 20001 });
  await page.getByText('Metformin 1000 mg').waitFor();
  // The notice must stand before the medicine, not just somewhere on the paper.
  const isInPart = /Bảninnàykhôngđầyđủ.*Metformin1000mg/;
  assert.ok(await until(async () => isInPart.test(await printed(page))));
});

test('the built app brings the licences of its packages along', async () => {
  const licences = await (await fetch(`${address()}/licences.txt`)).text();
  // With the m flag, ^ and $ match at line breaks, so the entry may stand anywhere in the text:
  // name, blank line, licence title.
  assert.match(licences, /^react-dom\n\nMIT License$/m);
});

test('what a doctor was typing is there again after his phone has ended the browser behind the camera', async () => {
  const page = await signInAnew();
  const write = async (tab: Page) => {
    await openRoute(tab, 'CreateEditCircleTopic', { circle_id: 8501 });
    return tab.getByLabel('Mô tả bài viết');
  };
  await (await write(page)).fill('Ngất ba lần trong tháng');
  await page.evaluate(() => {
    // An own property hides the browser's real value, so listeners that read the state during the
    // event below find the page hidden.
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange'));
  });
  // Phones leave it some seconds.
  await page.waitForTimeout(1000);
  // The new page shares the context's cookies and local storage, but not the session storage of
  // the old one, so the text can't come back from there.
  const next = await page.context().newPage();
  await page.close({ runBeforeUnload: false });
  await next.goto(address());
  await next.getByRole('tablist').waitFor();
  const field = await write(next);
  assert.ok(await until(async () => (await field.inputValue()) === 'Ngất ba lần trong tháng'));
  await closePhone(next);
});

test('a tab that the browser has ended to save memory opens where its doctor was, with what he typed', async () => {
  const page = await signInAnew();
  await openRoute(page, 'CircleTopicList', { circle_id: 8501 });
  await button(page, 'Thêm mới chủ đề').click();
  const title = page.getByRole('textbox', { name: 'Tiêu đề' });
  await title.fill('Khi nào ngừng metformin?');
  const place = () => page.evaluate(() => sessionStorage.getItem('place in the background'));
  await page.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
  });
  assert.ok(await until(async () => !!(await place())));
  await page.waitForTimeout(1000);
  // Read before the reload, which is expected to clear it; it is put back further down.
  const kept = await place();
  questionsOn(page);
  await page.reload();
  await page.getByRole('tablist').waitFor();
  assert.equal(await place(), null, 'whoever reloads the page himself begins anew');

  // A page that the browser ends isn't told so, and forgets nothing.
  await page.addInitScript((text) => {
    // This runs before the page's own scripts on each later load, so the app starts with the place
    // still stored.
    sessionStorage.setItem('place in the background', text ?? '');
  }, kept);
  await page.reload();
  assert.ok(await until(async () => (await title.inputValue()) === 'Khi nào ngừng metformin?'));
  // The question about unsaved changes shows that the restored title counts as typed, and the list
  // beneath shows that the earlier screen came back too.
  await page.goBack();
  await button(page, 'Bỏ thay đổi').click();
  await opens(page, 'CircleTopicList');
  await closePhone(page);
});

test('a tab from before an update says so, and opens the same screens in the new version', async () => {
  const page = await signIn('doctor@zeva.test');
  // From here on screens are stacked: the Chat tab, the advice with a text, the topic list, a new
  // topic with a title. After the update, going back takes them off in reverse order.
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await openRoute(page, 'DoctorAdvice', { person_diseases_id: 7001, person_id: 20001 });
  await button(page, 'Thêm lời dặn').click();
  await page.getByRole('textbox').fill('Uống nhiều nước');
  await openRoute(page, 'CircleTopicList', { circle_id: 8501 });
  await button(page, 'Thêm mới chủ đề').click();
  await page.getByRole('textbox', { name: 'Tiêu đề' }).fill('Khi nào ngừng metformin?');
  // The file for this screen can't be found, as happens to an old tab once a new version has
  // replaced it.
  await page.route(/AccountDetail-/, (route) => route.fulfill({ status: 404 }));
  const updated = '<script src="/_expo/next.js"></script>';
  await page.route(address(), async (route) => {
    const answer = await route.fetch();
    // The start page keeps its status and headers but gets another script in front, which makes it
    // differ from the one this tab was loaded from.
    await route.fulfill({ response: answer, body: updated + (await answer.text()) });
  });
  await openRoute(page, 'AccountDetail');
  await page.getByText('Đã có phiên bản mới').waitFor();
  // Both handlers must go before the update is accepted, or the reloaded app would fail to load
  // the screen again.
  await page.unroute(/AccountDetail-/);
  await page.unroute(address());
  const questions = questionsOn(page);
  const isReloaded = page.waitForEvent('load');
  await button(page, 'Cập nhật').click();
  await isReloaded;
  await opens(page, 'AccountDetail');
  assert.deepEqual(questions, [], 'nothing is lost');
  await page.goBack();
  assert.equal(
    await page.getByRole('textbox', { name: 'Tiêu đề' }).inputValue(),
    'Khi nào ngừng metformin?',
  );
  await page.goBack();
  await button(page, 'Bỏ thay đổi').click();
  await opens(page, 'CircleTopicList');
  await page.goBack();
  assert.equal(await page.getByRole('textbox').inputValue(), 'Uống nhiều nước');
  await page.goBack();
  await button(page, 'Bỏ thay đổi').click();
  await opens(page, 'DoctorAdvice');
  await page.goBack();
  await page.getByRole('tab', { name: /^Chat/, selected: true }).waitFor();
});

test('a file dragged into the window opens nowhere: it would take the place of what is written there', async () => {
  const page = await signIn();
  await openRoute(page, 'CreateEditCircleTopic', { circle_id: 8501 });
  const description = page.getByLabel('Mô tả bài viết');
  await description.fill('Ngất ba lần');
  // What the app leaves to the browser
  const left = await page.evaluateHandle(() => {
    const left = new Set<string>();
    // Bubbling events reach the window last, so defaultPrevented tells here whether the app has
    // already taken charge of the drag.
    window.addEventListener('dragover', (event) => {
      const type = event.dataTransfer?.types[0] ?? '';
      if (event.defaultPrevented) return;
      left.add(type);
      // No journey goes on beside a tab with a file.
      if (type === 'Files') event.preventDefault();
    });
    return left;
  });
  const mouse = await page.context().newCDPSession(page);
  const drop = async (x: number, y: number, content: { files?: string[]; text?: string }) => {
    const items = content.text ? [{ mimeType: 'text/plain', data: content.text }] : [];
    const data = { items, files: content.files, dragOperationsMask: 1 };
    // The order of a real drag, with the same content at each step.
    for (const type of ['dragEnter', 'dragOver', 'drop'] as const)
      await mouse.send('Input.dispatchDragEvent', { type, x, y, data });
  };
  const { x = 0, y = 0 } = (await description.boundingBox()) ?? {};
  const files = [resolve('assets/icon.png')];
  await drop(195, 20, { files });
  await drop(x + 20, y + 10, { files });
  // Text may still be dropped into the field. The two files before it, one outside the field and
  // one on it, must be stopped.
  await drop(x + 20, y + 10, { text: 'Hôm qua ' });
  assert.ok(await until(async () => /Hôm qua /.test(await description.inputValue())));
  // A 'Files' entry would mean that the browser was left to open a file in place of the app.
  assert.deepEqual(await left.evaluate((types) => [...types]), ['text/plain']);
});

test('an icon that gets lost on a bad line comes later, without a reload', async () => {
  const page = await signInAnew();
  // Counts elements in the back button whose inline style names an asset. It looks once, so it is
  // polled below.
  const isDrawn = () =>
    button(page, 'Quay lại')
      .locator('[style*="/assets/"]')
      .count()
      .then((count) => count > 0);
  await page.route('**/assets/**/*.png', (request) => request.abort());
  const lost = page.waitForEvent('requestfailed', (request) => /backicon/.test(request.url()));
  await openRoute(page, 'WorkspaceAttendScreen');
  await lost;
  assert.ok(await until(async () => !(await isDrawn())));
  await page.unroute('**/assets/**/*.png');
  // Nothing is reloaded or opened between lifting the block and this check, so the icon has to be
  // fetched again by the app itself.
  assert.ok(await until(isDrawn));
});
