import assert from 'node:assert/strict';
import { type ChildProcess, spawn } from 'node:child_process';
import { existsSync, mkdirSync, mkdtempSync, truncateSync, writeFileSync } from 'node:fs';
import { after, afterEach, before, beforeEach } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { goHome, noteConnections } from './appObjects.ts';

const PHONE = { width: 390, height: 844 };

/** Pictures of failures, and files to choose */
const FILES = 'node_modules/.cache/journeys';
mkdirSync(FILES, { recursive: true });

/** In milliseconds: how long a journey waits for what must come. A busy machine is slow. */
const PATIENCE = 30_000;

/** After so long, starting anew is quicker. */
const LONG_WAY_HOME = 5000;

const chromiumPath = () => {
  const folders = (process.env.PATH ?? '').split(':');
  // The headless shell comes first: without a window to draw it needs half the processor's time.
  const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];
  const places = names.flatMap((name) => folders.map((folder: string) => `${folder}/${name}`));
  const found = process.env.CHROMIUM ?? places.find((place) => existsSync(place));
  if (!found) throw new Error('No Chromium on the PATH; name one in $CHROMIUM');
  return found;
};

/** Journeys are short: there, making the app's code fast takes longer than it saves. */
const SHORT_RUN =
  '--js-flags=--no-turbofan,--no-maglev,--liftoff-only,--single-threaded-gc,--min-semi-space-size=32';

export const startBrowser = (...more: string[]) =>
  chromium.launch({
    executablePath: chromiumPath(),
    args: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      ...more,
    ],
  });

/** A back end with fresh sample data, which also serves the built app. */
export const startSandbox = () =>
  new Promise<{ process: ChildProcess; address: string }>((resolve, reject) => {
    const child = spawn(process.execPath, ['sandbox/server.ts'], {
      env: { ...process.env, PORT: '0' },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    process.on('exit', () => child.kill());
    child.stdout.on('data', (chunk) => {
      const address = String(chunk).match(/http:\/\/localhost:\d+/)?.[0];
      if (address) resolve({ process: child, address });
    });
    child.on('exit', (code) => reject(new Error(`The sandbox ended with ${code}`)));
  });

/** How the browser and the app name what the network refuses, or the host no longer has */
const REFUSED =
  /^(Failed to load resource|WebSocket (connection to|is already in CLOSING)|Error: (Network Error|Another version))/;

/**
 * Collects the errors inside the app. Failed requests don't count, since many journeys cause them
 * on purpose.
 */
const collectFaults = (page: Page, faults: string[]) => {
  page.on('pageerror', (error) => faults.push(error.stack || String(error)));
  page.on('console', (message) => {
    const text = message.text();
    if (message.type() === 'error' && !REFUSED.test(text)) faults.push(text);
  });
};

/**
 * Runs in the page: reports dialogs and pictures without a name for screen readers as errors, and
 * dialogs in a dialog, which are announced twice.
 */
const reportMisnamed = () => {
  // The browser has made this page, not the app: a picture in a tab of its own, or what it says
  // without a network.
  if (document.contentType !== 'text/html' || location.protocol === 'chrome-error:') return;
  const misnamed = ['[role$="dialog"]', '[role="img"]']
    .map((kind) => `${kind}:is(:not([aria-label]), [aria-label=""])`)
    .concat('img:not([alt])', '[role$="dialog"] [role$="dialog"]')
    .map((kind) => `${kind}:not([aria-hidden="true"])`)
    .join();
  const told = new WeakSet<Element>();
  const look = () => {
    for (const element of document.querySelectorAll(misnamed)) {
      if (!told.has(element))
        console.error(`Without a name, or with two: ${element.outerHTML.slice(0, 600)}`);
      told.add(element);
    }
  };
  new MutationObserver(look).observe(document, {
    attributeFilter: ['role'],
    childList: true,
    subtree: true,
  });
};

/**
 * Creates a sparse file of this size to upload. Passed by its path, it reaches the browser at once
 * and takes no disk space.
 */
export const emptyFile = (name: string, size: number) => {
  // A folder of its own: browsers refuse a file that another run has written again since it was chosen.
  const path = `${mkdtempSync(`${FILES}/file-`)}/${name}`;
  writeFileSync(path, '');
  truncateSync(path, size);
  return path;
};

/** Waits until `isSo` returns true. Resolves with false if that doesn't happen in time. */
export const until = async (isSo: () => Promise<boolean>) => {
  const deadline = Date.now() + PATIENCE;
  while (!(await isSo())) {
    if (Date.now() > deadline) return false;
    await wait(100);
  }
  return true;
};

export type PhoneOptions = {
  language?: 'vi' | 'en' | 'fr';
  permissions?: string[];
  /** Of another page than the app, such as the sandbox's for a patient */
  path?: string;
};

/** The address of no request */
const NOWHERE = /^nowhere:/;

/**
 * A request that begins just when the browser stops asking about each one is never sent: the app waits
 * a minute for its answer. So once a journey has asked for that, it stays so until the journey's end.
 */
const keepAsking = (phone: BrowserContext) => {
  const askAlways = phone.route.bind(phone, NOWHERE, () => {});
  const mend = (opened: BrowserContext | Page) => {
    const route = opened.route.bind(opened);
    opened.route = async (...values) => {
      await askAlways();
      return route(...values);
    };
  };
  mend(phone);
  phone.on('page', mend);
};

/** Whose they are, for the phones that later journeys may go on with */
const owners = new WeakMap<BrowserContext, string>();

/**
 * Starts a sandbox for journeys, and opens phones (browser contexts) on it. Before the next journey
 * they are closed or go home. Errors inside the app fail a journey. Of a failed one a picture stays in
 * node_modules/.cache/journeys.
 */
const createJourneys = () => {
  let sandbox: Awaited<ReturnType<typeof startSandbox>>;
  let browser: Promise<Browser> | undefined;
  const phones = new Set<BrowserContext>();
  const resting = new Map<string, Page>();
  const faults: string[] = [];

  /** Close the page before its context: otherwise the app can't send its last requests. */
  const close = async (phone: BrowserContext) => {
    phones.delete(phone);
    await Promise.all(phone.pages().map((page) => page.close()));
    await phone.close();
  };

  /** Leaves a doctor's phone for the next journey, if it is still his and works as usual. */
  const putDown = async (phone: BrowserContext) => {
    const owner = owners.get(phone);
    const [page, ...others] = phone.pages();
    if (!owner || !page || resting.has(owner)) return close(phone);
    resting.set(owner, page);
    const tidyUp = async () => {
      // First, since the browser can't put a page on the network that is being closed.
      await Promise.all(others.map((other) => other.close()));
      await Promise.all([
        phone.unrouteAll({ behavior: 'ignoreErrors' }),
        page.unrouteAll({ behavior: 'ignoreErrors' }),
        page.setViewportSize(PHONE),
        phone.setOffline(false),
      ]);
      return goHome(page);
    };
    const tooLong = wait(LONG_WAY_HOME, false, { ref: false });
    const isReady = await Promise.race([tidyUp().catch(() => false), tooLong]);
    if (isReady) phones.delete(phone);
    else {
      resting.delete(owner);
      await close(phone);
    }
  };

  before(async () => {
    sandbox = await startSandbox();
  });

  // Not right after a journey: nobody needs the phones of a file's last one again.
  beforeEach(async () => {
    await Promise.all([...phones].map(putDown));
  });

  afterEach(async (journey) => {
    const pages = [...phones].flatMap((phone) => phone.pages());
    if ('passed' in journey && !journey.passed) {
      const name = journey.name.replace(/[^\p{L}\d]+/gu, '-');
      for (const [index, page] of pages.entries()) {
        const path = `${FILES}/${name}-${index + 1}.png`;
        await page.screenshot({ path }).catch(() => {});
        console.log(`Picture of the failure: ${path}`);
      }
      await Promise.all([...phones].map(close));
    }
    assert.deepEqual(faults.splice(0), [], 'faults inside the app');
  });

  after(async () => {
    await (await browser)?.close();
    sandbox?.process.removeAllListeners('exit');
    sandbox?.process.kill();
  });

  /** A phone with nothing stored but a language that was chosen, on the app's first screen. */
  const openPhone = async ({ language, permissions = [], path = '' }: PhoneOptions = {}) => {
    const localStorage = language && [{ name: 'KEY', value: language }];
    browser ??= startBrowser(SHORT_RUN);
    const context = await (await browser).newContext({
      viewport: PHONE,
      hasTouch: true,
      locale: 'vi-VN',
      timezoneId: process.env.TZ,
      permissions,
      storageState: localStorage && {
        cookies: [],
        origins: [{ origin: sandbox.address, localStorage }],
      },
    });
    phones.add(context);
    context.setDefaultTimeout(PATIENCE);
    keepAsking(context);
    context.on('page', (page) => collectFaults(page, faults));
    await context.addInitScript(reportMisnamed);
    await context.addInitScript(noteConnections);
    // Browsers note 250 files that a page has loaded: a phone that goes from journey to journey loads more.
    await context.addInitScript(() => performance.setResourceTimingBufferSize(10_000));
    const page = await context.newPage();
    await page.goto(`${sandbox.address}/${path}`);
    return page;
  };

  /** Permissions can be changed later, the rest can't. */
  const ownerOf = (email: string, { permissions: _, ...options }: PhoneOptions) =>
    `${email} ${JSON.stringify(options)}`;

  /**
   * A phone on which a doctor has just signed in. None of his others is still open. Later journeys go on
   * with it, so close it if it no longer works as usual.
   */
  const signInAnew = async (email = 'doctor@zeva.test', options: PhoneOptions = {}) => {
    for (const [owner, page] of resting) {
      if (!owner.startsWith(email)) continue;
      resting.delete(owner);
      await close(page.context());
    }
    const page = await openPhone(options);
    await signInOn(page, email);
    owners.set(page.context(), ownerOf(email, options));
    return page;
  };

  /**
   * A signed-in doctor's phone at its first screen. As on a working day, he may have used it before,
   * in an earlier journey: starting the app takes longer than most journeys.
   */
  const signIn = async (email = 'doctor@zeva.test', options: PhoneOptions = {}) => {
    const owner = ownerOf(email, options);
    const used = resting.get(owner);
    if (!used) return signInAnew(email, options);
    resting.delete(owner);
    phones.add(used.context());
    await used.context().clearPermissions();
    // Also where there are none: whatever isn't named here is refused.
    await used.context().grantPermissions(options.permissions ?? []);
    return used;
  };

  const closePhone = (page: Page) => close(page.context());

  /** Calls one of the sandbox's test controls. */
  const control = async (name: string, body: object) => {
    const reply = await fetch(`${sandbox.address}/sandbox/${name}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    if (!reply.ok) throw new Error(`${name}: ${reply.status} ${await reply.text()}`);
  };

  /** Sends a request to the back end in a doctor's name, without the app. */
  const ask = async (path: string, body?: object, user = 'doctor') => {
    const request = async (to: string, content?: object, token = '') => {
      const reply = await fetch(`${sandbox.address}/${to}`, {
        method: content ? 'POST' : 'GET',
        headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
        body: content && JSON.stringify(content),
      });
      return (await reply.json()).data;
    };
    const login = { username: `${user}@zeva.test`, password: 'zeva-sandbox' };
    const { access_token } = await request('api/auth/login', login);
    return request(path, body, access_token);
  };

  return {
    openPhone,
    signIn,
    signInAnew,
    closePhone,
    control,
    ask,
    address: () => sandbox.address,
  };
};

let shared: ReturnType<typeof createJourneys> | undefined;

/** Files that run in one process share the sandbox, the browser and the phones. */
export const journeys = () => {
  shared ??= createJourneys();
  return shared;
};

/** Fills in the sign-in screen, in whatever language it is, and presses the button. */
export const submitSignIn = async (page: Page, email: string, password = 'zeva-sandbox') => {
  // First, since it waits until nothing covers the screen: a sign-out ends with a new page.
  await page.getByRole('checkbox').check();
  // A form that is still closing may ask for an email address, too.
  await page.getByLabel(/^(mật khẩu|password|mot de passe)$/i).fill(password);
  await page.getByLabel(/^(địa chỉ email|email|adresse e-mail)$/i).fill(email);
  await page.getByRole('button', { name: /^(đăng nhập|log in|se connecter)$/i }).click();
};

/** Signs in and waits for the app. */
export const signInOn = async (page: Page, email: string, password?: string) => {
  await submitSignIn(page, email, password);
  // Another doctor's phone by now: no later journey of the first one goes on with it.
  if (!owners.get(page.context())?.startsWith(email)) owners.delete(page.context());
  await page.getByRole('tablist').first().waitFor();
};
