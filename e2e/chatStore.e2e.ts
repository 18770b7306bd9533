/*
 * Browser tests of the chats that a browser keeps stored: after a restart without a connection,
 * between several tabs, after a crash, and after a sign-out. They steer the app by the labels on
 * the screen, and reach into its open store by function texts that run inside the page. What was
 * written is then asked of the chat service itself, so its order is judged there and not by what a
 * tab shows. The tabs of one test share a browser context, and with it the stored files, the
 * sign-in and the cut connection.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, signInOn, until } from './app.ts';
import { onModules, openRoute } from './appObjects.ts';

const { openPhone, signIn, closePhone, address, control } = journeys();

/**
 * Type and id of one channel, joined by a colon. The store helper splits it there, and the tests
 * also look for the whole text in the browser's files.
 */
const WARD = 'messaging:noi-tiet';

/**
 * The label of a chat's row ends in a comma and a time such as 08:15, or in ten digits and slashes
 * for a date. That tells the rows from the other buttons on the screen.
 */
const chats = (page: Page) => page.getByRole('button', { name: /, (\d\d:\d\d|[\d/]{10})$/ });

/**
 * The tab's name is matched by its start only, since it can go on, as in "Chat, Chưa đọc". Waiting
 * for the first row keeps callers from reading a list that is still empty.
 */
const openChats = async (page: Page) => {
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await chats(page).first().waitFor();
};

const labels = (page: Page) =>
  chats(page).evaluateAll((rows) => rows.map((row) => row.getAttribute('aria-label')));

/** Nothing of the back end reaches this browser any more until the returned function is called. */
const cutOff = async (page: Page) => {
  // The route is set on the context and not on the page, so it holds for the other tabs too,
  // including those opened later.
  const context = page.context();
  // Only these paths are stopped. The app's own code still loads, which is why a page can be
  // reloaded while it is cut off.
  const everything = /\/(api|socket\.io)\//;
  await context.route(everything, (route) => route.abort());
  return async () => {
    await context.unroute(everything);
    // Aborted requests don't change what the browser thinks of its network, so it would send no
    // such event by itself. Each open tab is told by hand.
    for (const tab of context.pages()) await tab.evaluate(() => dispatchEvent(new Event('online')));
  };
};

/** Runs with the store that the app has open and one of its channels. */
const onStore = <Value>(page: Page, run: string, ...values: string[]) =>
  onModules<Value>(
    page,
    `async function (cid, ...values) {
      const { openedStore } = this.find((module) => Object.hasOwn(module, 'openedStore'));
      while (!openedStore.getState().store) await new Promise((done) => setTimeout(done, 50));
      const { store } = openedStore.getState();
      const { client } = store.session;
      const channel = client.channel(...cid.split(':'));
      return (${run})({ store, client, channel }, ...values);
    }`,
    WARD,
    ...values,
  );

/** Until the conversation has its screen */
const write = (page: Page, ...ids: string[]) =>
  onStore<void>(
    page,
    `async ({ store, client, channel }, ...ids) => {
      for (const id of ids)
        await store.sendMessage(channel, {
          id, text: id, type: 'regular', user: client.user, created_at: channel.timeForNew(),
        });
    }`,
    ...ids,
  );

/** Those messages that the service has, in its order */
const sent = (page: Page) =>
  onStore<string[]>(
    page,
    `async ({ channel, client }) => {
      const { messages } = await channel.query({ messages: { limit: 30 } });
      return messages.filter(({ user }) => user?.id === client.userID).map(({ id }) => id);
    }`,
  );

/**
 * A query that fails counts as "not there yet" and is repeated. Nobody looks at the outcome of the
 * wait: the comparison of the ids after it decides.
 */
const arrives = (page: Page, last: string) =>
  until(async () => (await sent(page).catch(() => [''])).includes(last));

test('without a connection old chats open after a restart, and what is written goes out later', async () => {
  const page = await signIn();
  await openChats(page);
  await page.getByRole('button', { name: /Trương Bích Ngọc: Giường 11/ }).waitFor();
  await page.waitForTimeout(1000);
  const before = await labels(page);

  // The line is cut before the reload, so the rows that show up afterwards can't come from the
  // back end.
  const comeBack = await cutOff(page);
  await page.reload();
  await openChats(page);
  // This wait only gives the rows time. The comparison below it fails the test, and then shows
  // both lists.
  await until(async () => (await labels(page)).join() === before.join());
  assert.deepEqual(await labels(page), before);
  await write(page, 'một', 'hai');
  // The first two messages have to outlive this reload while still unsent, so they can't have been
  // kept in memory alone.
  await page.reload();
  await openChats(page);
  await write(page, 'ba');

  await comeBack();
  await arrives(page, 'ba');
  // The doctor may have older messages among the 30 queried, so only the end is compared. If "hai"
  // were lost, the three would begin with an older id; if it came late, the order would differ.
  assert.deepEqual((await sent(page)).slice(-3), ['một', 'hai', 'ba']);
});

test('what comes while a doctor is only on his home can be read without a connection', async () => {
  const colleague = (name: string, where: string, does: string, text?: string) =>
    control('chat-colleague', { email: `${name}@zeva.test`, in: where, does, text });
  const page = await signIn('khanh.do@zeva.test');
  await openChats(page);
  // Leaving for an empty page ends the app without a sign-out, so what the colleagues do next
  // happens while it isn't running.
  await page.goto('about:blank');
  // Those who stay write with new keys from now on.
  await colleague('huong.ngo', 'hoi-chan-ban-chan', 'leave');
  await colleague('hung.vo', 'hoi-chan-ban-chan', 'write', 'Mai thay băng lúc 8h.');
  await colleague('nga.bach', 'khanh.do@zeva.test', 'write', 'Chào anh, em là Nga.');

  await page.goto(address());
  await page.getByRole('tab', { name: 'Chat, Chưa đọc' }).waitFor();
  // The chat with two members has to be the first one in the store: the direct message was written
  // after the one to the group.
  await until(() =>
    onStore(page, `async ({ store }) => (await store.getOwnChannels())[0]?.members?.length === 2`),
  );
  // Requests still under way may belong to the messages that have to be readable later, so the
  // line is cut only once the network is quiet.
  await page.waitForLoadState('networkidle');
  await cutOff(page);
  await page.reload();
  await openChats(page);
  await page.getByRole('button', { name: /^Hội chẩn bàn chân.*Mai thay băng lúc 8h/ }).waitFor();
  const [latest, next] = await labels(page);
  assert.match(latest ?? '', /^Bạch Tố Nga, Tin nhắn chưa đọc: 1, Chào anh, em là Nga/);
  assert.match(next ?? '', /^Hội chẩn bàn chân/);
});

/**
 * A page of the same context shares the stored files and the sign-in, so the new tab gets to the
 * chats without a form.
 */
const openTab = async (page: Page) => {
  const tab = await page.context().newPage();
  await tab.goto(address());
  await openChats(tab);
  return tab;
};

/** As when the browser runs out of memory */
const crash = async (page: Page) => {
  const debug = await page.context().newCDPSession(page);
  // The wait starts before the command is sent, or the event could pass unheard.
  const isOver = page.waitForEvent('crash');
  // A page that crashes can't answer the command. It is therefore not awaited, and its failure is
  // swallowed.
  debug.send('Page.crash').catch(() => {});
  await isOver;
  await page.close();
};

test('tabs share what is stored, also when the one that has the file crashes', async () => {
  const owner = await signIn();
  await openChats(owner);
  const other = await openTab(owner);
  const last = await openTab(owner);
  const comeBack = await cutOff(owner);
  await write(owner, 'một');
  await write(other, 'hai');
  // Not awaited here, so that the crash falls into the middle of these three writes. They have to
  // finish through another tab.
  const written = write(other, 'ba', 'bốn', 'năm');
  await crash(owner);
  await written;
  await write(last, 'sáu');
  await other.reload();
  await openChats(other);
  await write(other, 'bảy');
  // Only the last tab is left when the connection returns, so it has to send what the two others
  // wrote as well.
  await other.close();

  await comeBack();
  const all = ['một', 'hai', 'ba', 'bốn', 'năm', 'sáu', 'bảy'];
  await arrives(last, 'bảy');
  assert.deepEqual((await sent(last)).slice(-all.length), all);
});

test('a tab that sleeps with the file holds up no other', async () => {
  const owner = await signIn();
  await openChats(owner);
  // While it writes the keys of the chats, no other tab can read them.
  let lastRequest = Date.now();
  // Each request sets the clock back. The wait below ends when more than three seconds have passed
  // without one.
  owner.on('request', () => {
    lastRequest = Date.now();
  });
  assert.ok(await until(async () => Date.now() - lastRequest > 3000));
  const debug = await owner.context().newCDPSession(owner);
  await debug.send('Debugger.enable');
  // The listener is there before the pause is asked for. Scripts stop only when the page next runs
  // some, so the event, not the answer to the command, tells that it stands still.
  const sleeps = new Promise((resolve) => debug.once('Debugger.paused', resolve));
  await debug.send('Debugger.pause');
  await sleeps;
  const other = await openTab(owner);
  await write(other, 'lạnh');
  await arrives(other, 'lạnh');

  await debug.send('Debugger.resume');
  await write(other, 'ấm');
  await arrives(other, 'ấm');
  assert.deepEqual((await sent(other)).slice(-2), ['lạnh', 'ấm']);
});

test('what is deleted while two tabs have no line is gone in both, whichever comes back first', async () => {
  const does = (does: string, text?: string) =>
    control('chat-colleague', { email: 'lan.pham@zeva.test', in: 'doctor@zeva.test', does, text });
  const first = await signIn();
  await openChats(first);
  const second = await openTab(first);
  await does('write', 'Giường 9: 40 đơn vị');
  for (const tab of [first, second])
    await tab.getByRole('button', { name: /^Phạm Thị Ngọc Lan/ }).click();
  // Too old to come with the list of chats
  const doctor = { email: 'doctor@zeva.test', in: 'lan.pham@zeva.test' };
  await control('chat-many', { ...doctor, count: '16' });
  for (const tab of [first, second]) await tab.getByText('Tin nhắn số 16').last().waitFor();

  // Set on this page alone: after the drop the first tab can connect again, while the second still
  // can't.
  await second.route(/socket\.io/, (route) => route.abort());
  await control('chat-drop', { email: 'doctor@zeva.test', seconds: '2' });
  // The message is deleted within the two seconds in which neither tab has a line, so both have to
  // learn of it afterwards.
  await does('delete');
  const isGone = (tab: Page) =>
    until(async () => (await tab.getByText('Giường 9: 40 đơn vị').count()) === 0);
  assert.ok(await isGone(first));
  // The second tab may connect only now, after the first has already dealt with the deletion.
  await second.unroute(/socket\.io/);
  assert.ok(await isGone(second));
});

/** Everything that lies in the browser's files for this address */
const filesOf = (page: Page) =>
  page.evaluate(async () => {
    /** The browser refuses to read a file that is written meanwhile. */
    const textOf = async (file: FileSystemFileHandle): Promise<string> =>
      (await file.getFile()).text().catch(() => textOf(file));
    // Folders are read down to the last level and the contents joined into one text. Files that
    // aren't text are decoded too, and what they hold in plain letters can still be found.
    const read = async (folder: FileSystemDirectoryHandle): Promise<string> => {
      let texts = '';
      for await (const entry of folder.values())
        texts +=
          entry instanceof FileSystemFileHandle
            ? await textOf(entry)
            : await read(entry as FileSystemDirectoryHandle);
      return texts;
    };
    return read(await navigator.storage.getDirectory());
  });

/**
 * The preparation runs between the question and its confirmation, so a test can change the
 * conditions when the dialog is already on the screen.
 */
const signOut = async (page: Page, prepare?: () => Promise<void>) => {
  await openRoute(page, 'AccountScreen');
  await page.getByRole('button', { name: 'Đăng xuất' }).click();
  await prepare?.();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Xác nhận' }).click();
};

test('chats are stored in a browser that was closed while it made the files for them', async () => {
  const page = await openPhone();
  await page.evaluate(async () => {
    // A folder with one empty file is what the app finds at the sign-in, as if an earlier start
    // had stopped halfway.
    const root = await navigator.storage.getDirectory();
    const folder = await root.getDirectoryHandle('expo-sqlite', { create: true });
    await folder.getFileHandle('first', { create: true });
  });
  await signInOn(page, 'doctor@zeva.test');
  await openChats(page);
  assert.ok(await until(async () => (await filesOf(page)).includes(WARD)));
  await closePhone(page);
});

/** By it, pushes and calls reach the browser. */
const pushToken = (page: Page) =>
  onModules<string>(
    page,
    `function () { return this.find(({ pushClient }) => pushClient).pushClient.getToken(); }`,
  );

test('whoever sat at a browser before hears no patient of the next doctor', async () => {
  const page = await openPhone();
  const other = await page.context().newPage();
  await other.goto(address());
  for (const tab of [page, other]) await tab.getByLabel('Địa chỉ email').waitFor();
  const known = await pushToken(page);
  await signInOn(page, 'doctor@zeva.test');
  // Nobody has signed in on this tab by hand. It has to follow the other one, and below it must
  // have the same new token.
  await other.getByRole('tablist').first().waitFor();
  const token = await pushToken(page);
  assert.notEqual(token, known);
  assert.equal(await pushToken(other), token);
  await closePhone(page);
});

test('nothing is left either after a sign-out for which the browser can load no more code', async () => {
  const page = await signIn();
  await openChats(page);
  await until(async () => (await filesOf(page)).includes(WARD));
  await signOut(page, () => page.context().setOffline(true));
  // Ticking waits until the checkbox is there, so the files are read only after the sign-out has
  // got that far.
  await page.getByRole('checkbox').check();
  assert.doesNotMatch(await filesOf(page), /messaging:/);
  await closePhone(page);
});

test('after the sign-out nothing is left, and the next doctor finds his own chats only', async () => {
  const page = await signIn();
  await openChats(page);
  const other = await openTab(page);
  await until(async () => (await filesOf(other)).includes(WARD));
  // The id of the chat is in the files by now, but the words of its message must not be readable
  // there.
  assert.doesNotMatch(await filesOf(other), /Giường 11/);

  await signOut(other);
  for (const tab of [page, other]) await tab.getByRole('checkbox').check();
  assert.doesNotMatch(await filesOf(other), /messaging:/);

  await signInOn(other, 'partner@zeva.test');
  await openChats(other);
  // A chat left over from the doctor before would make the count higher than one.
  assert.equal(await chats(other).count(), 1);
  await closePhone(other);
});
