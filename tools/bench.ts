/*
 * Measures how the app starts in a browser: how much it loads, when something is painted, when the
 * sign-in form can be seen and how long signing in takes. It goes through these steps five times
 * with one sandbox and one browser, each time in a fresh context with a slowed processor, and
 * prints the median of each measure. The runs follow one another, so that they don't compete for
 * the processor.
 */
import { globSync, statSync } from 'node:fs';
import type { CDPSession, Page } from 'playwright-core';
import { startBrowser, startSandbox, submitSignIn } from '../e2e/app.ts';

const RUNS = 5;
const SLOWED = 4;

const median = (values: number[]) =>
  values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;
const megabytes = (bytes: number) => `${(bytes / 1_000_000).toFixed(2)} MB`;
const seconds = (ms: number) => `${(ms / 1000).toFixed(2)} s`;

const sandbox = await startSandbox();
const browser = await startBrowser();

/**
 * Adds up the encoded bytes of requests that finish from now on, so it has to listen before the
 * page is opened.
 */
const transferred = (session: CDPSession) => {
  let bytes = 0;
  session.on('Network.loadingFinished', ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  return () => bytes;
};

/** When something is on the screen, on the page's own clock. */
const shownAt = (page: Page, selector: string, text = '') =>
  page.evaluate(
    ([selector, text]) =>
      new Promise<number>((resolve) => {
        const look = () => {
          if (document.querySelector<HTMLElement>(selector)?.textContent.includes(text))
            resolve(performance.now());
          else requestAnimationFrame(look);
        };
        look();
      }),
    [selector, text] as const,
  );

const firstPaint = (page: Page) =>
  page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? 0);

/** The last press, which is the one on the button: filling in the form takes its time as well. */
const pressedAt = (page: Page) =>
  page.evaluate(() => performance.getEntriesByName('press').at(-1)?.startTime ?? 0);

const run = async () => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  const bytes = transferred(session);
  await page.goto(sandbox.address, { waitUntil: 'commit' });
  const signIn = await shownAt(page, 'input[type=password]');
  // Read as soon as the form is there: a request that finishes later isn't counted.
  const firstLoad = bytes();
  const paint = await firstPaint(page);

  // In the capture phase, so that the mark is set before the button's own handlers start their
  // work.
  await page.evaluate(() =>
    document.addEventListener('click', () => performance.mark('press'), true),
  );
  await submitSignIn(page, 'doctor@zeva.test');
  const tabs = await shownAt(page, '[role=tablist]');
  const home = await shownAt(page, '#root', 'Nguyễn Thị Hoa');
  const press = await pressedAt(page);
  await context.close();
  // The page's clock starts with the navigation, so the press is taken off: tabs at 5,900 ms after
  // a press at 5,000 ms make 900 ms.
  return { firstLoad, paint, signIn, tabs: tabs - press, home: home - press };
};

const runs: Awaited<ReturnType<typeof run>>[] = [];
for (let index = 0; index < RUNS; index += 1) runs.push(await run());
await browser.close();
sandbox.process.kill();

/**
 * Each measure has a median of its own, so two rows of the table may come from different runs.
 */
const medianOf = (name: keyof (typeof runs)[number]) => median(runs.map((entry) => entry[name]));
const bundle = globSync('node_modules/.cache/android/_expo/static/js/android/*.hbc')[0];
console.table({
  'first web load, compressed': megabytes(medianOf('firstLoad')),
  'Hermes bundle': bundle ? megabytes(statSync(bundle).size) : 'not built yet',
  'first paint': seconds(medianOf('paint')),
  'sign-in screen, after a second of splash': seconds(medianOf('signIn')),
  'from signing in to the tabs': seconds(medianOf('tabs')),
  "from signing in to the doctor's day": seconds(medianOf('home')),
});
process.exit();
