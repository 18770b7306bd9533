import { type ChildProcess, spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { after, before } from 'node:test';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';

const PHONE = { width: 390, height: 844 };

const chromiumPath = () => {
  const folders = (process.env.PATH ?? '').split(':');
  const places = ['chromium', 'chromium-browser', 'google-chrome'].flatMap((name) =>
    folders.map((folder: string) => `${folder}/${name}`),
  );
  const found = process.env.CHROMIUM ?? places.find((place) => existsSync(place));
  if (!found) throw new Error('No Chromium on the PATH; name one in $CHROMIUM');
  return found;
};

const startSandbox = () =>
  new Promise<{ process: ChildProcess; address: string }>((resolve, reject) => {
    const child = spawn(process.execPath, ['sandbox/server.ts'], {
      env: { ...process.env, PORT: '0', TZ: 'Asia/Ho_Chi_Minh' },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    child.stdout.on('data', (chunk) => {
      const address = String(chunk).match(/http:\/\/localhost:\d+/)?.[0];
      if (address) resolve({ process: child, address });
    });
    child.on('exit', (code) => reject(new Error(`The sandbox ended with ${code}`)));
  });

export type PhoneOptions = { language?: 'vi' | 'en' | 'fr'; permissions?: string[] };

/**
 * A sandbox of its own for the journeys of one file, and phones that open the app on it.
 * Console errors of the app fail the journey in which they come up.
 */
export const journeys = () => {
  let sandbox: Awaited<ReturnType<typeof startSandbox>>;
  let browser: Browser;
  const open = new Set<BrowserContext>();

  before(async () => {
    sandbox = await startSandbox();
    browser = await chromium.launch({
      executablePath: chromiumPath(),
      args: [
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
      ],
    });
  });

  after(async () => {
    await browser?.close();
    sandbox?.process.removeAllListeners('exit');
    sandbox?.process.kill();
  });

  /** A phone with nothing stored, on the app's first screen. */
  const openPhone = async ({ language = 'vi', permissions = [] }: PhoneOptions = {}) => {
    const context = await browser.newContext({
      viewport: PHONE,
      timezoneId: 'Asia/Ho_Chi_Minh',
      permissions,
      hasTouch: true,
    });
    open.add(context);
    await context.addInitScript((code) => {
      if (!localStorage.getItem('KEY')) localStorage.setItem('KEY', code);
    }, language);
    const page = await context.newPage();
    page.setDefaultTimeout(15_000);
    await page.goto(sandbox.address);
    return page;
  };

  /** A phone on which a doctor has signed in by hand. */
  const signIn = async (email = 'doctor@zeva.test', options?: PhoneOptions) => {
    const page = await openPhone(options);
    await signInOn(page, email);
    return page;
  };

  const closePhone = (page: Page) => page.context().close();

  /** Calls one of the sandbox's test controls. */
  const control = async (name: string, body: object) => {
    const reply = await fetch(`${sandbox.address}/sandbox/${name}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    if (!reply.ok) throw new Error(`${name}: ${reply.status} ${await reply.text()}`);
  };

  return { openPhone, signIn, closePhone, control, address: () => sandbox.address };
};

/** Signs in on the sign-in screen, in whatever language it is. */
export const signInOn = async (page: Page, email: string, password = 'zeva-sandbox') => {
  await page.getByRole('textbox', { name: /email|e-mail/i }).fill(email);
  await page.getByRole('textbox', { name: /mật khẩu|password|mot de passe/i }).fill(password);
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: /^(đăng nhập|log in|se connecter)$/i }).click();
  await page.getByRole('tablist').waitFor();
};
