import { globSync, statSync } from 'node:fs';
import type { CDPSession, Page } from 'playwright-core';
import { signInOn, startBrowser, startSandbox } from '../e2e/app.ts';

const RUNS = 5;
const SLOWED = 4;

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];
const megabytes = (bytes: number) => `${(bytes / 1_000_000).toFixed(2)} MB`;
const seconds = (ms = 0) => `${(ms / 1000).toFixed(2)} s`;

const sandbox = await startSandbox();
const browser = await startBrowser();

const transferred = (session: CDPSession) => {
  let bytes = 0;
  session.on('Network.loadingFinished', ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  return () => bytes;
};

const paintOf = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const shown = () => {
          if (document.querySelector('input[type=password]')) resolve(performance.now());
          else requestAnimationFrame(shown);
        };
        shown();
      }),
  );

const run = async () => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  const bytes = transferred(session);
  await page.goto(sandbox.address, { waitUntil: 'commit' });
  const signInShown = await paintOf(page);
  const firstLoad = bytes();
  const start = Date.now();
  await signInOn(page, 'doctor@zeva.test');
  const home = Date.now() - start;
  await context.close();
  return { firstLoad, signInShown, home };
};

const runs = [];
for (let index = 0; index < RUNS; index += 1) runs.push(await run());
await browser.close();
sandbox.process.kill();

const bundle = globSync('node_modules/.cache/android/_expo/static/js/android/*.hbc')[0];
console.table({
  'first web load, compressed': megabytes(median(runs.map((entry) => entry.firstLoad)) ?? 0),
  'Hermes bundle': bundle ? megabytes(statSync(bundle).size) : 'not built yet',
  'sign-in screen shown': seconds(median(runs.map((entry) => entry.signInShown))),
  'from signing in to the tabs': seconds(median(runs.map((entry) => entry.home))),
});
process.exit();
