import assert from 'node:assert/strict';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { AppProcess } from './AppProcess.ts';
import { Handset, type Notice, type Platform } from './Handset.ts';
import { partsOf, type View } from './Screen.ts';

/** React's record of a part of the app, up to the whole app */
type Fiber = { return: Fiber | null; ref: { current?: Partial<Navigator> } | null };
type Navigator = {
  navigate: (name: string, params: unknown, options: unknown) => void;
  getCurrentRoute: () => { name: string; params?: object } | undefined;
};

/** In milliseconds: how long a doctor waits for what must come. A busy machine is slow. */
const PATIENCE = 30_000;
/** A hand is slower than the app. */
const REACTION = 200;

const textOf = (views: View[]) =>
  views
    .map(({ props }) => props.text)
    .filter(Boolean)
    .join(' | ');

const nameOf = (view: View) =>
  String(
    view.props.accessibilityLabel ??
      view.props.placeholder ??
      textOf(partsOf(view)).replaceAll(' | ', ' '),
  );

const isEnabled = ({ props }: View) =>
  !(props.accessibilityState as { disabled?: boolean } | undefined)?.disabled;

/** A phone without a screen, on which the app runs, and the doctor's hands and eyes. */
export class Phone {
  readonly handset: Handset;
  #app?: AppProcess;

  constructor(server: string, platform: Platform) {
    this.handset = new Handset(platform, server);
    this.open();
  }

  get #running() {
    assert.ok(this.#app, 'the app is open');
    return this.#app;
  }

  // ---- What a doctor does with the phone

  open() {
    this.handset.isInFront = true;
    this.#app = new AppProcess(this.handset);
  }
  /** A push message starts the closed app in the background. */
  push(data: object) {
    this.handset.isInFront = false;
    this.#app ??= new AppProcess(this.handset);
    this.module<{ push: (data: object) => void }>('ExpoTaskManager').push(data);
  }
  /** Ends the app; what it has stored stays. */
  async close() {
    await wait(REACTION);
    this.#app?.end();
    this.check();
    this.#app = undefined;
    this.handset.link = undefined;
  }
  /** Also after an update of the app */
  async restart() {
    await this.close();
    this.handset.update();
    this.open();
  }
  throwAway() {
    this.#app?.end();
    this.handset.throwAway();
  }

  setOnline(isOnline: boolean) {
    this.handset.isOnline = isOnline;
    this.module<{ change: () => void }>('RNCNetInfo').change();
  }
  /** The doctor leaves the app for another one, or comes back. */
  setInFront(isInFront: boolean) {
    this.handset.isInFront = isInFront;
    if (!isInFront) this.handset.leftAt = Date.now();
    const state = isInFront ? 'active' : 'background';
    if (isInFront) this.#running.draw();
    this.#running.emit('appStateDidChange', { app_state: state });
  }
  /** The button at the bottom of an Android phone */
  async goBack() {
    await wait(REACTION);
    this.#running.emit('hardwareBackPress');
  }
  /** In another app. Opens this one if it is closed. */
  openLink(link: string) {
    this.handset.link = link;
    if (this.#app) this.#app.emit('url', { url: link });
    else this.open();
  }
  /** Opens the app if it is closed. */
  tapNotice(notice: Notice) {
    if (this.#app) {
      this.#answerNotice(notice);
      this.setInFront(true);
      return;
    }
    this.handset.tappedNotice = notice;
    this.open();
  }
  /** By its name within the app; whoever answers a call comes to the app. */
  pressInNotice(notice: Notice, button: 'answer' | 'decline') {
    this.#answerNotice(notice, button);
    if (button === 'answer') this.setInFront(true);
  }
  #answerNotice(notice: Notice, button?: string) {
    type Emitter = { tap: (notice: Notice, button?: string) => void };
    this.module<Emitter>('ExpoNotificationsEmitter').tap(notice, button);
  }

  // ---- What a doctor sees and presses

  get text() {
    return textOf(this.#running.screen.seen);
  }

  /** Waits for something, and gives it. */
  async until<Found>(look: () => Found, what = String(look)) {
    for (const end = Date.now() + PATIENCE; Date.now() < end; await wait(50)) {
      const found = look();
      if (found) return found;
      if (this.#running.faults.length) this.check();
    }
    throw new Error(`Waited in vain for ${what}. On the screen: ${this.text || 'nothing'}`);
  }
  async sees(words: string | RegExp) {
    const isSeen = () =>
      typeof words === 'string' ? this.text.includes(words) : words.test(this.text);
    await this.until(isSeen, String(words));
  }
  async seesNoMore(words: string) {
    await this.until(() => !this.text.includes(words), `the end of ${words}`);
  }

  /** Waits until everything has come and nothing moves any more. */
  async settles() {
    let quietLooks = 0;
    let last = 0;
    await this.until(() => {
      const { changes } = this.#running.screen;
      const isQuiet = changes === last && this.handset.openRequests === 0;
      quietLooks = isQuiet ? quietLooks + 1 : 0;
      last = changes;
      return quietLooks === 4;
    }, 'a screen at rest');
  }

  async #find(name: RegExp, isOne: (view: View) => boolean) {
    await wait(REACTION);
    const look = () =>
      this.#running.screen.touchable
        .filter((view) => isOne(view) && name.test(nameOf(view)))
        .at(-1);
    return this.until(look, String(name));
  }
  async press(name: RegExp) {
    const button = await this.#find(name, (view) => !!view.props.onClick && isEnabled(view));
    if (button.touch) button.touch();
    else this.#running.screen.tell(button.handle, 'topClick', {});
  }
  /** Presses with a finger; `press` does it as a screen reader would. */
  async tap(name: RegExp) {
    const { handle } = await this.#find(name, (view) => !!view.props.onClick && isEnabled(view));
    const { screen, toApp } = this.#running;
    const send = (event: string, isDown: boolean) => {
      const touch = { identifier: 0, pageX: 0, pageY: 0, timestamp: performance.now() };
      const touches = isDown ? [touch] : [];
      screen.tell(handle, event, toApp({ ...touch, touches, changedTouches: [touch] }) as object);
    };
    send('topTouchStart', true);
    await wait(80);
    send('topTouchEnd', false);
  }
  async fill(name: RegExp, text: string) {
    const field = await this.#find(name, ({ view }) => /TextInput/.test(view));
    this.#running.screen.tell(field.handle, 'topChange', { text, eventCount: 1 });
  }

  async signIn(email = 'doctor@zeva.test') {
    await this.fill(/^Địa chỉ email/, email);
    await this.fill(/^Mật khẩu/, 'zeva-sandbox');
    await this.press(/^Tôi đã đọc/);
    await this.press(/^Đăng nhập/);
    await this.sees('Xin chào');
  }

  // ---- What only a test can do

  closeDialogs() {
    this.#running.screen.dialogs.splice(0);
  }

  /** Whether words lie open anywhere on the phone */
  remembers(words: string) {
    const { folder, stored, secrets } = this.handset;
    const files = readdirSync(folder, { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile())
      .map(({ parentPath, name }) => readFileSync(join(parentPath, name), 'utf8'));
    return [...stored.values(), ...secrets.values(), ...files].some((text) => text.includes(words));
  }

  /** Opens a screen, also one that another leads to only by a long way. */
  openRoute(name: string, params: object = {}) {
    const { toApp } = this.#running;
    this.#navigator.navigate(name, toApp(params), toApp({ pop: true }));
  }
  get route() {
    return this.#navigator.getCurrentRoute();
  }
  /** React knows the way from a screen to the navigator around it. */
  get #navigator() {
    const start = this.#running.screen.seen.find(({ view }) => view === 'RNSScreenStack');
    let fiber = start?.handle as Fiber | null | undefined;
    while (fiber && !fiber.ref?.current?.getCurrentRoute) fiber = fiber.return;
    const navigator = fiber?.ref?.current;
    assert.ok(navigator, 'the app has a navigator');
    return navigator as Navigator;
  }

  /** The native side of a package, which may do more than the app asks of it */
  module<Module>(name: string) {
    return this.#running.modules.get(name) as Module;
  }

  /** Fails when something broke in the app, or it asked the phone for what nobody has described. */
  check() {
    if (!this.#app) return;
    assert.deepEqual(this.#app.faults.splice(0), [], 'faults inside the app');
    const unknown = [...this.#app.modules.unknownCalls];
    this.#app.modules.unknownCalls.clear();
    assert.deepEqual(unknown, [], 'calls that phone/native/ has to describe');
    assert.deepEqual(this.handset.lostQuestions, [], 'questions to which no answer comes');
  }
}
