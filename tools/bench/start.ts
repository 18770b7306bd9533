/*
 * Measures the way from opening the app to the doctor's first screen after signing in. Five runs
 * follow one another, each on a slowed phone of its own with nothing cached, and the median of
 * each measure is given. Loading is timed from the start of the navigation, signing in from the
 * press on its button.
 */
import type { Browser, CDPSession, Page } from 'playwright-core';
import { submitSignIn } from '../../e2e/app.ts';
import { median, pressedAt, seconds, shownAt, slowPhone } from './measure.ts';

const RUNS = 5;

const transferred = (session: CDPSession) => {
  let bytes = 0;
  session.on('Network.loadingFinished', ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  return () => bytes;
};

const firstPaint = (page: Page) =>
  page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? 0);

const run = async (browser: Browser, address: string) => {
  const { context, page, session } = await slowPhone(browser);
  // The session reports no finished requests until this is on, and it has to be on before the page
  // is opened.
  await session.send('Network.enable');
  const bytes = transferred(session);
  // Doesn't wait for the page to load, so that looking for the form begins early enough to catch
  // it.
  await page.goto(address, { waitUntil: 'commit' });
  const signIn = await shownAt(page, 'input[type=password]');
  const firstLoad = bytes();
  const paint = await firstPaint(page);

  await submitSignIn(page, 'doctor@zeva.test');
  const tabs = await shownAt(page, '[role=tablist]');
  // Looked for only once the tabs are there, so this time is never shorter than theirs.
  const home = await shownAt(page, '#root', 'Nguyễn Thị Hoa');
  const press = await pressedAt(page);
  await context.close();
  // With a press at 4,000 ms and the tabs at 5,200 ms, `tabs` is 1,200.
  return { firstLoad, paint, signIn, tabs: tabs - press, home: home - press };
};

/** From an empty browser to the doctor's day. */
export const measureStart = async (browser: Browser, address: string) => {
  const runs: Awaited<ReturnType<typeof run>>[] = [];
  for (let index = 0; index < RUNS; index += 1) runs.push(await run(browser, address));
  const medianOf = (name: keyof (typeof runs)[number]) => median(runs.map((entry) => entry[name]));
  return {
    'first web load, compressed': `${(medianOf('firstLoad') / 1_000_000).toFixed(2)} MB`,
    'first paint': seconds(medianOf('paint')),
    'sign-in screen, after a second of splash': seconds(medianOf('signIn')),
    'from signing in to the tabs': seconds(medianOf('tabs')),
    "from signing in to the doctor's day": seconds(medianOf('home')),
  };
};
