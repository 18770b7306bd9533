import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, signInOn, until } from './app.ts';
import { onModules, openRoute } from './appObjects.ts';
import { holdAnswers, questionsOn } from './seen.ts';

const { signIn, signInAnew, closePhone, control, address } = journeys();

const stored = (page: Page) => page.evaluate(() => ({ ...localStorage }));

/** What the phone holds of the chats' keys */
const keysOn = (page: Page) =>
  page.evaluate(async () => {
    const ended = <Value>(request: IDBRequest<Value>) =>
      new Promise<Value>((resolve) => {
        request.onsuccess = () => resolve(request.result);
      });
    const database = await ended(indexedDB.open('zeva-keys', 1));
    const names = await ended(database.transaction('keys').objectStore('keys').getAllKeys());
    database.close();
    return names.filter((name) => String(name).startsWith('encryption'));
  });

const push = (email: string, text: string) =>
  control('push', { email, how: 'front', message: { notification: { body: text } } }).then(
    () => true,
    () => false,
  );

/** The phone tells the server its push token a moment after the sign-in. */
const receives = async (page: Page, email: string, text: string) => {
  await until(() => push(email, text));
  await page.getByRole('alert').getByText(text).waitFor();
};

/** Encrypts and reads a text as the chats do, once the doctor's keys are there. */
const writeToHimself = async (page: Page, text: string) => {
  assert.ok(await until(async () => (await keysOn(page)).length > 0));
  return onModules<string>(
    page,
    `async function (text) {
      const { store } = this.find((module) => Object.hasOwn(module, 'useAppSelector'));
      while (!store.getState().EThreeReducer.ethree) await new Promise((done) => setTimeout(done, 50));
      const { ethree } = store.getState().EThreeReducer;
      const me = await ethree.findUsers(ethree.identity);
      const group = await ethree.createGroup('diary of ' + ethree.identity, {});
      return group.decrypt(await group.encrypt(text), me);
    }`,
    text,
  );
};

/** What a page holds in memory ends with it. */
const mark = (page: Page) => page.evaluate(() => void Object.assign(window, { isMarked: true }));
const isMarked = (page: Page) =>
  page.evaluate(() => 'isMarked' in window).catch(() => 'between two pages');

const openTab = async (page: Page) => {
  const tab = await page.context().newPage();
  await tab.goto(address());
  await tab.getByRole('tablist').waitFor();
  return tab;
};

/** Whether the page can still say where it has loaded a file from, which opens anywhere */
const lists = (page: Page, end: string) =>
  page.evaluate(
    (end) => performance.getEntriesByType('resource').some(({ name }) => name.endsWith(end)),
    end,
  );

const signOut = async (page: Page, warning?: RegExp) => {
  await openRoute(page, 'AccountScreen');
  await page.getByRole('button', { name: 'Đăng xuất' }).click();
  const question = page.getByRole('alertdialog');
  if (warning) await question.getByText(warning).waitFor();
  await question.getByRole('button', { name: 'Xác nhận' }).click();
};

test('after a sign-out the phone belongs to whoever signs in next', async () => {
  const page = await signIn('conference@zeva.test');
  await receives(page, 'conference@zeva.test', 'Cho người trước');
  assert.equal(await writeToHimself(page, 'Chỉ mình tôi đọc'), 'Chỉ mình tôi đọc');
  await mark(page);
  const session = await stored(page);
  assert.ok(session.AUTH_STACK, 'the meeting room finds the session');
  assert.doesNotMatch(JSON.stringify(session), /jwtToken/);

  await signOut(page);
  await page.getByRole('checkbox').check();
  assert.ok(await until(async () => (await keysOn(page)).length === 0));
  const left = await stored(page);
  assert.doesNotMatch(Object.keys(left).join(), /encryption|AUTH_STACK|login/);
  assert.notEqual(left['push-token'], session['push-token']);

  await signInOn(page, 'hospital@zeva.test');
  await page.getByRole('tab', { name: 'BAĐT' }).waitFor();
  await receives(page, 'hospital@zeva.test', 'Cho người sau');
  assert.equal(await push('conference@zeva.test', 'Đến muộn'), false);
  assert.equal(await isMarked(page), false);
});

test('a page that the back button brings back shows nothing of a doctor who has signed out since', async () => {
  const page = await signIn('conference@zeva.test');
  const kept = await page.context().newPage();
  // As Safari keeps it: without lines, and deaf to other tabs
  await kept.routeWebSocket(/./, () => {});
  await kept.addInitScript(() => {
    BroadcastChannel.prototype.addEventListener = () => {};
  });
  await kept.goto(address());
  await kept.getByRole('tablist').waitFor();
  await kept.route(/\/api\//, () => {});
  const comeBack = () =>
    kept.evaluate(() => {
      dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
    });
  await mark(kept);
  await comeBack();
  await signOut(page);
  await page.getByRole('checkbox').check();
  assert.equal(await isMarked(kept), true, 'he was still signed in');
  await comeBack();
  await kept.getByLabel('Địa chỉ email').waitFor();
  assert.equal(await isMarked(kept), false);
});

test('what an expired session leaves in memory is there for its own doctor only', async () => {
  const page = await signIn('conference@zeva.test');
  const other = await openTab(page);
  const tabs = [page, other];
  for (const tab of tabs) await mark(tab);
  for (const [email, isOwn] of [
    ['conference@zeva.test', true],
    ['hospital@zeva.test', false],
  ] as const) {
    await control('expire-session', { email: 'conference@zeva.test' });
    await page.getByRole('alertdialog').getByRole('button').click();
    // Nobody types so fast: a second after it shows the form, the other tab has done with the session.
    await other.getByLabel('Địa chỉ email').waitFor();
    await page.waitForTimeout(2000);
    await signInOn(page, email);
    for (const tab of tabs) {
      await tab.getByRole('tablist').first().waitFor();
      assert.ok(await until(async () => (await isMarked(tab)) === isOwn));
    }
  }
  await page.getByRole('tab', { name: 'BAĐT' }).waitFor();
});

test('the next doctor gets new pages only once the second back end has signed her in', async () => {
  const page = await signIn('conference@zeva.test');
  const other = await openTab(page);
  await mark(other);
  await control('expire-session', { email: 'conference@zeva.test' });
  await page.getByRole('alertdialog').getByRole('button').click();
  const answer = await holdAnswers(page, /userlogin/);
  // Nobody types so fast: a second later, the tabs have done with the session before.
  await page.waitForTimeout(2000);
  await signInOn(page, 'hospital@zeva.test');
  await page.getByRole('tab', { name: 'BAĐT' }).click();
  assert.equal(await isMarked(other), true);
  await answer();
  assert.ok(await until(async () => (await isMarked(other)) === false));
});

/** Runs in the page. */
const fillStorage = () => {
  for (let size = 4_000_000; size >= 1; size /= 2)
    try {
      localStorage.setItem(`full ${size}`, 'x'.repeat(size));
    } catch {}
};

test('a full browser, too, lets the next doctor in at her first try', async () => {
  const page = await signIn('conference@zeva.test');
  await control('expire-session', { email: 'conference@zeva.test' });
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.getByRole('checkbox').check();
  await page.evaluate(fillStorage);
  await signInOn(page, 'hospital@zeva.test');
  await page.getByRole('tab', { name: 'BAĐT' }).click();
});

test('whoever closes the page while a dead line holds up his sign-out has left all the same', async () => {
  const page = await signIn('conference@zeva.test');
  await page.route(/\/api\//, () => {});
  await signOut(page);
  assert.ok(await until(async () => 'ending-session' in (await stored(page))));
  await page.unrouteAll();
  await page.reload();
  await page.getByLabel('Địa chỉ email').waitFor();
  assert.deepEqual(await keysOn(page), []);
  assert.doesNotMatch(Object.keys(await stored(page)).join(), /AUTH_STACK|ending/);
});

test('a sign-out that no server hears ends at the sign-in screen, and they hear of it with the next page', async () => {
  const page = await signIn('conference@zeva.test');
  await page.getByRole('tab', { name: 'Tài khoản' }).click();
  await page.getByRole('button', { name: 'Đăng xuất' }).waitFor();
  // Not its own code, which may still be on its way
  await page.route(/\/api\/|:\d+\/$/, (request) => request.abort());
  await signOut(page);
  await page.getByRole('checkbox').check();
  await page.unrouteAll();
  const ending = page.waitForResponse(/devices\/token/);
  await page.reload();
  assert.ok((await ending).ok());
});

test('a browser keeps the app for the next doctor, but no patient’s picture', async () => {
  const page = await signInAnew();
  const picture = '/storage/patients/nu-3001.png';
  const isKept = (address: string) =>
    page.evaluate(
      (url) =>
        fetch(url, { cache: 'only-if-cached', mode: 'same-origin' }).then(
          ({ ok }) => ok,
          () => false,
        ),
      address,
    );
  const app = await page.locator('script[src]').first().getAttribute('src');
  assert.ok(app);
  assert.ok(await until(() => lists(page, picture)));
  assert.equal(await isKept(picture), false);
  await signOut(page);
  await page.getByRole('checkbox').check();
  assert.ok(await until(async () => !(await lists(page, picture))));
  assert.ok(await isKept(app));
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
  await page.getByRole('checkbox').check();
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
