/*
 * Measures a very large chat channel on a slowed phone: how fast it opens, how smoothly it
 * scrolls, and how long the screen stands still while many missed messages come in. All of it
 * happens in one signed-in page, and each step relies on where the one before has left it:
 * scrolling needs the open channel, catching up begins after going back from it.
 */
import type { Browser, CDPSession, Page } from 'playwright-core';
import { signInOn } from '../../e2e/app.ts';
import { median, pressedAt, seconds, shownAt, slowPhone, watchFrames } from './measure.ts';

const DOCTOR = 'doctor@zeva.test';
const RUNS = 5;
const MISSED = 10_000;
/** A channel of 100,000 messages */
const LARGE = 'Toàn viện Minh Tâm';

const open = async (page: Page) => {
  await page.getByRole('button', { name: new RegExp(`^${LARGE}, `) }).click();
  const shown = await shownAt(page, '.message-area');
  return shown - (await pressedAt(page));
};

const back = (page: Page) =>
  page.getByRole('button', { name: 'Quay lại', exact: true }).last().click();

/** A thumb that pushes the list down and lets it run on. */
const push = async (session: CDPSession) => {
  // The protocol wants an empty list of points when the finger is lifted, hence no `y` for the
  // end.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y === undefined ? [] : [{ x: 195, y }],
    });
  await touch('touchStart', 250);
  // Eleven steps of 40 pixels, from 290 to 690.
  for (let y = 290; y <= 690; y += 40) await touch('touchMove', y);
  await touch('touchEnd');
};

/** Back into the past */
const scroll = async (page: Page, session: CDPSession) => {
  const stop = await watchFrames(page);
  for (let pushes = 0; pushes < 12; pushes += 1) {
    await push(session);
    await page.waitForTimeout(400);
  }
  // Counted before the recording stops, to tell how many rows the document holds after all the
  // pushes.
  const rows = await page.locator('.message-area').count();
  return { ...(await stop()), rows };
};

/** What colleagues write while the line is broken comes in at once. */
const catchUp = async (page: Page, address: string) => {
  const control = (name: string, body: object) =>
    fetch(`${address}/sandbox/${name}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
  // The connection has to be broken before the messages are written, or they would come in as they
  // are sent.
  await control('chat-drop', { email: DOCTOR, seconds: 10 });
  await control('chat-many', { email: 'lan.pham@zeva.test', in: LARGE, count: MISSED });
  const stop = await watchFrames(page);
  // The messages are numbered, so the text with 10000 stands for the end of the catching up; until
  // then the frames are recorded.
  await shownAt(page, '[role=button]', `Tin nhắn số ${MISSED}`);
  return stop();
};

export const measureChat = async (browser: Browser, address: string) => {
  const { context, page, session } = await slowPhone(browser);
  await page.goto(address);
  await signInOn(page, DOCTOR);
  await page.getByRole('tab', { name: /^Chat/ }).click();
  // This first opening isn't timed, as the measure is about opening the channel again.
  await open(page);
  const times: number[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    await back(page);
    await page.waitForTimeout(1000);
    times.push(await open(page));
  }
  await page.waitForTimeout(1000);
  const scrolling = await scroll(page, session);
  await back(page);
  const missed = await catchUp(page, address);
  await context.close();
  return {
    'a channel of 100,000 messages, opened again': seconds(median(times)),
    'frames a second while scrolling it': `${scrolling.perSecond}, with ${scrolling.rows} rows`,
    'longest standstill while 10,000 missed messages come in': seconds(missed.longest),
  };
};
