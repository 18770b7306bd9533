/*
 * Holds video meetings in browser pages with a camera and a microphone, some with two doctors at
 * once, and checks what each of them sees, hears and may do. enter signs in and joins the meeting,
 * while control breaks lines, places phone calls and makes answers fail or vanish. Elements are
 * awaited by Playwright itself; sound levels, open devices and changing labels are polled with
 * until, whose result has to be asserted.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { objectWith, openRoute } from './appObjects.ts';
import { isSeen, openDevicesOf, silencedOn, voiceOn } from './roomMedia.ts';
import { button, holdAnswers } from './seen.ts';

const { signIn, control, closePhone } = journeys();

const DEVICES = { permissions: ['camera', 'microphone'] };
const DAILY = 9001;
/**
 * The names under which the two accounts appear on each other's phones. On his own phone a doctor
 * is 'Bạn'.
 */
const ANH = 'Nguyễn Minh Anh';
const HA = 'Lê Thu Hà';

type Store = { store: { dispatch: (action: object) => void } };

const press = (page: Page, name: string) => button(page, name).click();
const slide = (page: Page, name: string | RegExp) => page.getByRole('article', { name });

const enterOn = async (page: Page) => {
  await openRoute(page, 'BeforeDisciplinaryScreen', { item: { id: DAILY } });
  await press(page, 'Bắt đầu');
};

const enter = async (email: string) => {
  const page = await signIn(email, DEVICES);
  await enterOn(page);
  return page;
};

/** Sets the phone's clock to the same time tomorrow, where it goes on. */
const skipDay = (page: Page) =>
  page.evaluate(() => {
    // The real Date is kept under its own name. If tomorrow() asked the replaced Date for the
    // time, it would call itself without end.
    const Today = Date;
    const tomorrow = () => Today.now() + 24 * 3600_000;
    window.Date = new Proxy(Today, {
      // Only a Date made without arguments moves to tomorrow. One made from a given time keeps
      // that time, and everything but now is read from the real Date.
      construct: (_, given) => new Today(...((given.length ? given : [tomorrow()]) as [number])),
      get: (_, name) => (name === 'now' ? tomorrow : Reflect.get(Today, name)),
    });
  });

const isThere = async (page: Page, name: string) => {
  await isSeen(page, name);
  // Sound may start later than the picture, so the level is polled instead of read once.
  assert.ok(await until(async () => (await voiceOn(page)) > 0.0001), `${name} is heard`);
};

test('two doctors go through the cases, each slide the same on both phones', async () => {
  const [anh, ha] = await Promise.all([enter('doctor@zeva.test'), enter('hospital@zeva.test')]);
  await Promise.all([isThere(anh, HA), isThere(ha, ANH)]);
  const tile = (name: string, selected: boolean) => anh.getByRole('tab', { name, selected });
  await tile('Bạn', true).waitFor();
  await tile(HA, false).click();
  await tile('Bạn', false).waitFor();
  await tile(HA, true).locator('video').waitFor();

  await anh.getByRole('switch', { name: 'Trình chiếu ca bệnh' }).click();
  // The slides follow each other from phone to phone, also while the server answers nobody.
  const { promise: isAnswering, resolve: answer } = Promise.withResolvers<void>();
  // Every request of the second phone to the server waits until answer() is called, so the slide
  // can't have come from there.
  await ha.route('**/api/**', async (route) => {
    await isAnswering;
    await route.continue();
  });
  await press(anh, 'Trang sau');
  // The full label is read off the first phone, so the second has to show the very same slide, not
  // just one with the same number.
  const title = (await slide(anh, /^Ca 01/).getAttribute('aria-label')) ?? '';
  await slide(ha, title).waitFor();
  answer();

  await ha.context().setOffline(true);
  // `setOffline` doesn't close open connections to this machine, so do that as well.
  await control('break-lines', { email: 'hospital@zeva.test' });
  await ha.getByText('Trang này có thể không còn là trang').waitFor();
  assert.ok(await button(ha, 'Trang sau').isDisabled());
  // Two slides are turned while the second phone is offline. From case 01 it has to catch up to 03
  // by itself once the line is back.
  await press(anh, 'Trang sau');
  await press(anh, 'Trang sau');
  await slide(anh, /^Ca 03/).waitFor();
  await ha.context().setOffline(false);
  await slide(ha, /^Ca 03/).waitFor();

  await press(ha, 'Kết thúc');
  // Staying closes the question and keeps him in the meeting, so it has to be asked again before
  // he can leave.
  await press(ha, 'Ở lại');
  await press(ha, 'Kết thúc');
  await press(ha, 'Rời phòng');
  assert.ok(await until(async () => (await openDevicesOf(ha)) === 0), 'the devices are given back');
  // The first doctor is still presenting, so whoever enters again lands on the current slide and
  // not at the beginning.
  await enterOn(ha);
  await slide(ha, /^Ca 03/).waitFor();
});

test('a doctor on the phone and his meeting don’t hear each other, and he reads on', async () => {
  const [page] = await Promise.all([enter('doctor@zeva.test'), enter('hospital@zeva.test')]);
  await isThere(page, HA);
  // With one colleague in the room, the number of silenced voices is 1 or 0, which Number makes of
  // true and false. It is polled because the change follows the call with some delay.
  const isSilent = (isExpected: boolean) =>
    until(async () => (await silencedOn(page)) === Number(isExpected));
  assert.ok(await isSilent(false));
  const micro = (isOn: boolean) => page.getByRole('switch', { name: 'Micro', checked: isOn });
  await micro(true).waitFor();
  const caller = 'Trần Văn Minh';
  await control('voice-manner', { name: caller, manner: 'talks' });
  await control('voice-call', { caller, email: 'doctor@zeva.test' });
  await press(page, 'Nghe');
  await page.getByText('Người trong cuộc họp không nghe thấy bạn').waitFor();
  await micro(false).waitFor();
  assert.ok(await isSilent(true), 'the colleague isn’t heard');
  await control('voice-hang-up', { name: caller });
  // Nobody presses the switch: the microphone goes off with the call and has to come back on when
  // it ends.
  await micro(true).waitFor();
  assert.ok(await isSilent(false), 'the colleague is heard again');

  await press(page, 'Thu nhỏ cuộc họp');
  await press(page, 'Trở lại cuộc họp');
  await press(page, 'Danh sách ca bệnh');
  await page.getByRole('button', { name: /Nhân giáp thùy trái/ }).waitFor();
});

test('whoever comes back is muted as before, and whoever is out turns no slides', async () => {
  const page = await enter('doctor@zeva.test');
  // Matches only while the switch can be used, so a wait on it also waits until the meeting is
  // ready for it.
  const device = (name: string, checked: boolean) =>
    page.getByRole('switch', { name, checked, disabled: false });
  for (const name of ['Micro', 'Camera']) await device(name, true).click();
  await press(page, 'Thu nhỏ cuộc họp');
  await control('lose-place', { room: 'mdt-noi-tiet', name: ANH, forGood: 'yes' });
  await page.getByText('Đã mất kết nối với cuộc họp').waitFor();
  await press(page, 'Trở lại cuộc họp');
  await press(page, 'Thử lại');
  for (const name of ['Micro', 'Camera']) await device(name, false).waitFor();

  const present = page.getByRole('switch', { name: 'Trình chiếu ca bệnh' });
  await present.click();
  await press(page, 'Trang sau');
  await slide(page, /^Ca 01/).waitFor();
  await press(page, 'Xem toàn màn hình');
  // The same account enters on a second page. The first one then has to drop its slide, though it
  // fills the screen, and its switch for presenting has to stay blocked.
  await enter('doctor@zeva.test');
  await page.getByText('bằng thiết bị khác').waitFor();
  await slide(page, /^Ca/).waitFor({ state: 'detached' });
  assert.ok(await present.isDisabled());
});

test('a meeting goes on after midnight, and no approval is lost', async () => {
  const page = await signIn('doctor@zeva.test', DEVICES);
  await enterOn(page);
  await page.getByRole('switch', { name: 'Trình chiếu ca bệnh' }).click();
  // The first is still on its way when the second follows.
  const { promise: isBothPressed, resolve: goOn } = Promise.withResolvers<void>();
  // Both approvals wait here until the second has been confirmed, so their answers come back close
  // together.
  await page.route('**/update-status', async (route) => {
    await isBothPressed;
    await route.continue();
  });
  // A line that seems to have been silent for a day is given up at the next word, and meanwhile no
  // slide can be turned. So it breaks before the clock jumps.
  await page.context().setOffline(true);
  await control('break-lines', { email: 'doctor@zeva.test' });
  await page.getByText('Trang này có thể không còn là trang').waitFor();
  await skipDay(page);
  await page.context().setOffline(false);
  for (const name of [/^Ca 01/, /^Ca 02/]) {
    await press(page, 'Trang sau');
    // Without exact, the name would also match longer labels that contain it.
    await slide(page, name).getByRole('button', { name: 'Duyệt', exact: true }).click();
    await press(page, 'Đồng ý');
  }
  goOn();
  await slide(page, /^Ca 02/)
    .getByText('Đã duyệt')
    .waitFor();
  // Both slides are checked, as the answer to one approval might otherwise undo what the other has
  // changed.
  await press(page, 'Trang trước');
  await slide(page, /^Ca 01/)
    .getByText('Đã duyệt')
    .waitFor();
  // Its clock stays wrong.
  await closePhone(page);
});

test('an approval that fails late names its patient, not the one of the next slide', async () => {
  const page = await enter('doctor@zeva.test');
  await page.getByRole('switch', { name: 'Trình chiếu ca bệnh' }).click();
  await press(page, 'Trang sau');
  const answer = await holdAnswers(page, /update-status/);
  await slide(page, /^Ca 01/)
    .getByRole('button')
    .first()
    .click();
  await press(page, 'Đồng ý');
  await press(page, 'Trang sau');
  await slide(page, /^Ca 02/).waitFor();
  // The failure has to be arranged before the held request is let go, so that it meets the
  // approval of case 01 while case 02 is on the screen.
  await control('next-answer', { path: 'update-status', status: 500 });
  await answer();
  await page.getByRole('alertdialog', { name: 'Duyệt ca bệnh: Nguyễn Thị Hoa' }).waitFor();
  await press(page, 'OK');

  const decision = slide(page, /^Ca 02/)
    .getByRole('button')
    .first();
  // The button's label changes with the decision. Once it differs, the approval is known to have
  // counted, and only then does the absence of a dialog mean anything.
  const before = await decision.innerText();
  await decision.click();
  await control('lose-answer', { path: 'update-status' });
  await press(page, 'Đồng ý');
  assert.ok(await until(async () => (await decision.innerText()) !== before));
  assert.equal(await page.getByRole('alertdialog').count(), 0, 'only the answer was lost');
});

test('an approval counts at once below the meeting, and a turned slide follows the finger', async () => {
  const page = await enter('doctor@zeva.test');
  await page.getByRole('switch', { name: 'Trình chiếu ca bệnh' }).click();
  await press(page, 'Trang sau');
  await press(page, 'Thu nhỏ cuộc họp');
  await openRoute(page, 'DisciplinaryDetailScreen', { item: { id: DAILY }, is_meeting: false });
  // A locator is looked up anew at each use, so the same one reads the old number here and the new
  // one at the end.
  const done = page.getByRole('button', { name: /^Đã có kết luận \(\d+\)$/ });
  const count = Number((await done.textContent())?.match(/\d+/)?.[0]);
  await button(page, 'Trở lại cuộc họp').first().click();
  const shown = slide(page, /^Ca 01/);
  await shown.getByRole('button').first().click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Đồng ý' }).click();

  await press(page, 'Xem toàn màn hình');
  // Playwright's own touchscreen can only tap, so the drag is sent through Chromium's debugging
  // protocol. An end of touch has to carry an empty list of points.
  const phone = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    phone.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: x === undefined ? [] : [{ x, y: 400 }],
    });
  await touch('touchStart', 150);
  // The finger moves only sideways, from 150 to 300, yet scrollTop has to grow by more than 50: in
  // full screen the slide is turned, so its vertical direction lies across the phone.
  for (const x of [200, 250, 300]) await touch('touchMove', x);
  await touch('touchEnd');
  assert.ok((await shown.evaluate(({ scrollTop }) => scrollTop)) > 50);
  await press(page, 'Thoát toàn màn hình');

  await press(page, 'Thu nhỏ cuộc họp');
  // Any number but the former one will do: if it was 4, the label may no longer contain (4).
  const isCounted = async () => !(await done.textContent())?.includes(`(${count})`);
  assert.ok(await until(isCounted), 'the approved case is counted');
});

test('a room without slides has the time and its papers, and can be made small', async () => {
  const page = await signIn('doctor@zeva.test', DEVICES);
  const roomDetail = { id: DAILY, name: 'Nội tiết', room: { room_name: 'mdt-noi-tiet' } };
  const payload = { roomDetail, isVideoEnabled: true, isAudioEnabled: true };
  // Puts the meeting straight into the app's store, found through an object in the page that has
  // useAppSelector. This has to come before the route is opened, as the screen gets no parameters.
  await (await objectWith<Store>(page, 'useAppSelector')).evaluate(
    (found, action) => found?.store.dispatch(action),
    { type: 'UPDATE_DATA_MEET', payload },
  );
  await openRoute(page, 'TwilioWebRTC');
  await page.getByRole('timer').waitFor();
  await press(page, 'Xem toàn màn hình');
  await press(page, 'Thoát toàn màn hình');
  await press(page, 'Danh sách ca bệnh');
  await page.getByRole('button', { name: /Nhân giáp thùy trái/ }).waitFor();
  await press(page, 'Trở lại cuộc họp');
  await press(page, 'Kết thúc');
  await press(page, 'Rời phòng');
  assert.ok(await until(async () => (await openDevicesOf(page)) === 0));
});
