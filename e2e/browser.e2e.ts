import assert from 'node:assert/strict';
import { resolve } from 'node:path';
import { test } from 'node:test';
import { getDocument } from 'pdfjs-dist/legacy/build/pdf.mjs';
import type { Page } from 'playwright-core';
import { journeys, signInOn, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';
import { button, holdAnswers } from './seen.ts';

const { signIn, signInAnew, closePhone, control, address } = journeys();

const openTab = async (page: Page) => {
  const tab = await page.context().newPage();
  await tab.goto(address());
  await tab.getByRole('tablist').waitFor();
  return tab;
};

/** What the browser itself asks from now on; the doctor says yes. */
const questionsOn = (page: Page) => {
  const questions: string[] = [];
  page.on('dialog', (dialog) => {
    questions.push(dialog.type());
    dialog.accept();
  });
  return questions;
};

const signOut = async (page: Page, warning?: RegExp) => {
  await openRoute(page, 'AccountScreen');
  await page.getByRole('button', { name: 'Đăng xuất' }).click();
  const question = page.getByRole('alertdialog');
  if (warning) await question.getByText(warning).waitFor();
  await question.getByRole('button', { name: 'Xác nhận' }).click();
  // Nothing covers the new page any more.
  await page.getByRole('checkbox').check();
};

/** Whether the page can still say where it has loaded a file from, which opens anywhere */
const lists = (page: Page, end: string) =>
  page.evaluate(
    (end) => performance.getEntriesByType('resource').some(({ name }) => name.endsWith(end)),
    end,
  );

test('the pictures that a doctor has looked at are gone from the browser after the sign-out', async () => {
  const page = await signInAnew();
  const address = '/storage/patients/nu-3001.png';
  const isListed = () => lists(page, address);
  const isKept = () =>
    page.evaluate(
      (url) =>
        fetch(url, { cache: 'only-if-cached', mode: 'same-origin' }).then(
          ({ ok }) => ok,
          () => false,
        ),
      address,
    );
  assert.ok(await until(isListed));
  assert.ok(await until(isKept));
  await signOut(page);
  assert.ok(await until(async () => !(await isListed())));
  assert.ok(await until(async () => !(await isKept())));
  await closePhone(page);
});

test('the page that stays after an expired session tells nobody where a patient’s picture lies', async () => {
  const page = await signInAnew();
  const address = '/storage/patients/nu-3001.png';
  assert.ok(await until(() => lists(page, address)));
  await control('expire-session', { email: 'doctor@zeva.test' });
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.getByRole('checkbox').check();
  assert.ok(await until(async () => !(await lists(page, address))));
  await closePhone(page);
});

test('all tabs of a browser sign out and in together, whatever stands in their forms', async () => {
  const page = await signIn('doctor@zeva.test');
  const other = await openTab(page);
  const questions = questionsOn(other);
  // A patient's picture, in a tab that outlasts the page that opened it
  const documents = [
    { id: 1, type: 1, name: '', content: 'Điện tâm đồ 12', link: 'logos/ecg.png?v=1' },
  ];
  await openRoute(other, 'BaseDocument', { documents });
  const opened = other.waitForEvent('popup');
  await other.getByText('Điện tâm đồ 12').click();
  const paper = await opened;
  await paper.getByRole('img').waitFor();
  // The browser's history keeps titles after the sign-out.
  assert.equal(await paper.title(), 'ZEVA Pro');
  await other.reload();
  await other.getByRole('tablist').waitFor();
  const atHospital = address().replace('localhost', '127.0.0.1');
  const study = other.waitForEvent('popup');
  await openRoute(other, 'PacsViewer', { title: 'CT', url: `${atHospital}/favicon.ico` });
  const link = other.waitForEvent('popup');
  const url = `${address()}/favicon.ico`;
  await openRoute(other, 'WebViewer', { title: 'Bàn chân', url, canOpenWeb: true });
  await other.getByRole('button', { name: 'Mở bằng trình duyệt' }).click();
  const lent = [paper, await study, await link];
  await openRoute(other, 'WorkspaceAttendScreen');
  await other.getByRole('textbox').fill('KHOA01');

  const areClosed = Promise.all(lent.map((tab) => tab.waitForEvent('close')));
  await signOut(page, /^Một thẻ khác của trình duyệt còn nội dung chưa lưu/);
  await other.getByLabel('Địa chỉ email').waitFor();
  await areClosed;

  await signInOn(page, 'conference@zeva.test');
  await other.getByRole('tab', { name: 'Tài khoản' }).waitFor();
  assert.deepEqual(questions, []);
});

test('another site’s page can’t exchange the app that it has opened, nor lay its own over it', async () => {
  const context = (await signIn('doctor@zeva.test')).context();
  const body = `<button onclick="opened = window.open('${address()}')">ZEVA</button>`;
  await context.route('http://other.test/', (route) =>
    route.fulfill({ contentType: 'text/html', body }),
  );
  const other = await context.newPage();
  await other.goto('http://other.test');
  const [app] = await Promise.all([context.waitForEvent('page'), button(other, 'ZEVA').click()]);
  await app.getByRole('tablist').waitFor();
  await other.evaluate('opened.location = "http://other.test/"');
  await app.waitForTimeout(500);
  await app.getByRole('tablist').waitFor({ timeout: 1000 });
  const { headers } = await fetch(address());
  assert.match(headers.get('Content-Security-Policy') ?? '', /frame-ancestors 'self'/);
});

/** Runs in the page. As browsers do, it exchanges each text for its own, unless the page asks them not to. */
const translatePage = () => {
  const translate = (root: Node) => {
    const texts = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
    const found: Text[] = [];
    while (texts.nextNode()) found.push(texts.currentNode as Text);
    for (const text of found) {
      if (!text.parentElement?.translate || text.parentElement.closest('font')) continue;
      const translated = document.createElement('font');
      translated.textContent = text.data;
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
  const pressure = (value: string) => button(page, new RegExp(`^Huyết áp\\s*${value}`));
  const open = () => button(page, 'Chỉ số sinh hiệu').click();
  await page.getByRole('tab', { name: 'HSSK' }).click();
  await button(page, /^Nguyễn Thị Hoa.*Đái tháo đường típ 2$/).click();
  await open();
  await pressure('').waitFor();
  await page.goBack();
  await control('measure', { person: 20001, code: 'huyet_ap', value: '172/98' });
  await open();
  await pressure('172/98').waitFor();
});

/** What stands on paper, without blanks: a PDF has them within words, too. */
const printed = async (page: Page) => {
  const data = new Uint8Array(await page.pdf({ format: 'A4' }));
  const pdf = await getDocument({ data, verbosity: 0 }).promise;
  const sheets = Array.from({ length: pdf.numPages }, async (_, index) => {
    const { items } = await (await pdf.getPage(index + 1)).getTextContent();
    return items.map((item) => ('str' in item ? item.str : '')).join('');
  });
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
  const isInPart = /Bảninnàykhôngđầyđủ.*Metformin1000mg/;
  assert.ok(await until(async () => isInPart.test(await printed(page))));
});

test('the built app brings the licences of its packages along', async () => {
  const licences = await (await fetch(`${address()}/licences.txt`)).text();
  assert.match(licences, /^react-dom\n\nMIT License$/m);
});

test('a paper that is still on its way when its doctor signs out opens for nobody', async () => {
  const page = await signIn('doctor@zeva.test');
  const answer = await holdAnswers(page, /ecg\.png/);
  const documents = [
    { id: 1, type: 1, name: '', content: 'Điện tâm đồ', link: 'logos/ecg.png?v=1' },
  ];
  await openRoute(page, 'BaseDocument', { documents });
  await page.getByText('Điện tâm đồ').click();
  // On a bad line the page outlasts the sign-out.
  await page.route(`${address()}/`, (request) => request.abort());
  await signOut(page);
  const opened: Page[] = [];
  page.on('popup', (tab) => opened.push(tab));
  await answer();
  assert.equal(opened.length, 0);
});

test('after an expired session the same doctor finds what he was writing, in one tab', async () => {
  const page = await signIn('doctor@zeva.test');
  await openRoute(page, 'WorkspaceAttendScreen');
  await page.getByRole('textbox').fill('KHOA01');
  await control('expire-session', { email: 'doctor@zeva.test' });
  await page.keyboard.press('Enter');
  const alert = page.getByRole('alertdialog').filter({ hasText: 'Hết phiên làm việc' });
  await alert.getByRole('button').click();
  await page.getByLabel('Địa chỉ email').waitFor();
  await page.reload();
  const other = await page.context().newPage();
  await other.goto(address());
  await other.getByLabel('Địa chỉ email').waitFor();
  await signInOn(page, 'doctor@zeva.test');
  await other.getByRole('tablist').first().waitFor();
  for (const [tab, code] of [
    [page, 'KHOA01'],
    [other, ''],
  ] as const) {
    await openRoute(tab, 'WorkspaceAttendScreen');
    assert.equal(await tab.getByRole('textbox').inputValue(), code);
  }
});

test('what a doctor was typing is there again after his phone has ended the browser behind the camera', async () => {
  const page = await signInAnew();
  const write = async (tab: Page) => {
    await openRoute(tab, 'CreateEditCircleTopic', { circle_id: 8501 });
    return tab.getByLabel('Mô tả bài viết');
  };
  await (await write(page)).fill('Ngất ba lần trong tháng');
  await page.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange'));
  });
  // Phones leave it some seconds.
  await page.waitForTimeout(1000);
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
  const kept = await place();
  questionsOn(page);
  await page.reload();
  await page.getByRole('tablist').waitFor();
  assert.equal(await place(), null, 'whoever reloads the page himself begins anew');

  // A page that the browser ends isn't told so, and forgets nothing.
  await page.addInitScript((text) => {
    sessionStorage.setItem('place in the background', text ?? '');
  }, kept);
  await page.reload();
  assert.ok(await until(async () => (await title.inputValue()) === 'Khi nào ngừng metformin?'));
  await page.goBack();
  await button(page, 'Bỏ thay đổi').click();
  await opens(page, 'CircleTopicList');
  await closePhone(page);
});

test('a tab from before an update says so, and opens the same screens in the new version', async () => {
  const page = await signIn('doctor@zeva.test');
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await openRoute(page, 'DoctorAdvice', { person_diseases_id: 7001, person_id: 20001 });
  await button(page, 'Thêm lời dặn').click();
  await page.getByRole('textbox').fill('Uống nhiều nước');
  await openRoute(page, 'CircleTopicList', { circle_id: 8501 });
  await button(page, 'Thêm mới chủ đề').click();
  await page.getByRole('textbox', { name: 'Tiêu đề' }).fill('Khi nào ngừng metformin?');
  await page.route(/AccountDetail-/, (route) => route.fulfill({ status: 404 }));
  const updated = '<script src="/_expo/next.js"></script>';
  await page.route(address(), async (route) => {
    const answer = await route.fetch();
    await route.fulfill({ response: answer, body: updated + (await answer.text()) });
  });
  await openRoute(page, 'AccountDetail');
  await page.getByText('Đã có phiên bản mới').waitFor();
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

test('whoever comes back to a list finds it where he left it', async () => {
  const page = await signIn('doctor@zeva.test');
  await openRoute(page, 'AppointmentScreen');
  const day = page.getByRole('heading', { name: /Thứ|Chủ nhật/ });
  await day.first().waitFor();
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, 1500);
  await page.waitForTimeout(500);
  const place = async () => (await day.last().boundingBox())?.y;
  const before = await place();
  await openRoute(page, 'NotificationTypeScreen');
  await opens(page, 'NotificationTypeScreen');
  await page.goBack();
  await opens(page, 'AppointmentScreen');
  assert.equal(await place(), before);
});

test('a server that never answers holds up nobody who is signed in', async () => {
  const page = await signIn('doctor@zeva.test');
  await page.route('**/api/**', () => {});
  await page.reload();
  await page.getByRole('tablist').waitFor();
});

test('a file dragged into the window opens nowhere: it would take the place of what is written there', async () => {
  const page = await signIn();
  await openRoute(page, 'CreateEditCircleTopic', { circle_id: 8501 });
  const description = page.getByLabel('Mô tả bài viết');
  await description.fill('Ngất ba lần');
  // What the app leaves to the browser
  const left = await page.evaluateHandle(() => {
    const left = new Set<string>();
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
    for (const type of ['dragEnter', 'dragOver', 'drop'] as const)
      await mouse.send('Input.dispatchDragEvent', { type, x, y, data });
  };
  const { x = 0, y = 0 } = (await description.boundingBox()) ?? {};
  const files = [resolve('assets/icon.png')];
  await drop(195, 20, { files });
  await drop(x + 20, y + 10, { files });
  await drop(x + 20, y + 10, { text: 'Hôm qua ' });
  assert.ok(await until(async () => /Hôm qua /.test(await description.inputValue())));
  assert.deepEqual(await left.evaluate((types) => [...types]), ['text/plain']);
});

test('an icon that gets lost on a bad line comes later, without a reload', async () => {
  const page = await signInAnew();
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
  assert.ok(await until(isDrawn));
});

test("the browser's back button closes what lies on top, and asks once about unsaved entries", async () => {
  const page = await signIn();
  await openRoute(page, 'PatientAddScreen');
  const name = page.getByLabel('Họ và Tên');
  await name.fill('Lý Thị Mơ');
  await page.getByRole('button', { name: /^Ngày sinh/ }).click();
  await page.getByRole('button', { name: 'Xong' }).waitFor();
  await page.goBack();
  await page.getByRole('button', { name: 'Xong' }).waitFor({ state: 'detached' });
  assert.equal(await page.getByRole('alertdialog').count(), 0);

  await page.goBack();
  await page.getByRole('alertdialog').waitFor();
  await page.goBack();
  await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  assert.equal(await name.inputValue(), 'Lý Thị Mơ');
});

/** Runs in the page: the browser goes back late, as on a busy machine, to where it was told to go. */
const slowHistory = () => {
  const { go, pushState } = history;
  let pushed = 0;
  history.pushState = (...entry) => {
    pushed += 1;
    pushState.apply(history, entry);
  };
  history.go = (steps = 0) => {
    const before = pushed;
    setTimeout(() => go.call(history, steps + before - pushed), 200);
  };
};

test('whoever closes a screen and opens another at once isn’t led out of the app later', async () => {
  const page = await signIn();
  await page.evaluate(slowHistory);
  await openRoute(page, 'AppointmentScreen');
  await openRoute(page, 'AccountScreen');
  await opens(page, 'AccountScreen');
  await button(page, 'Quay lại').click();
  await openRoute(page, 'NotificationTypeScreen');
  await opens(page, 'NotificationTypeScreen');
  await page.waitForTimeout(500);
  await button(page, 'Quay lại').click();
  await opens(page, 'AppointmentScreen');
  await page.waitForTimeout(500);
  await button(page, 'Quay lại').click();
  await page.waitForTimeout(500);
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  await closePhone(page);
});
