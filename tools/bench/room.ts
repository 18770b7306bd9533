/*
 * Measures how long it takes from pressing the button of a conference's hall until a speaker's
 * picture moves. One signed-in listener on a slowed phone joins and leaves five times in the same
 * page, and the median counts. Leaving has to bring back the button for joining, since the next
 * round presses it.
 */
import type { Browser, Page } from 'playwright-core';
import { signInOn } from '../../e2e/app.ts';
import { openRoute } from '../../e2e/appObjects.ts';
import { median, pressedAt, seconds, slowPhone } from './measure.ts';

const LISTENER = 'conference@zeva.test';
/** Its speakers are seen. */
const HALL = 8601;
const RUNS = 5;

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

/** When a picture of somebody moves */
const seenAt = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const look = () => {
          // One frame could be a still picture; a second one shows that the video is running.
          const moves = [...document.querySelectorAll('video')].some(
            (video) => video.getVideoPlaybackQuality().totalVideoFrames > 1,
          );
          if (moves) resolve(performance.now());
          else requestAnimationFrame(look);
        };
        look();
      }),
  );

const join = async (page: Page) => {
  await button(page, 'Phòng hội thảo').click();
  const seen = await seenAt(page);
  // Both times are on the page's clock, and joining is the last click before the picture, so its
  // mark is the right one.
  return seen - (await pressedAt(page));
};

const leave = async (page: Page) => {
  await button(page, 'Rời hội thảo').click();
  // The first press only opens a dialog, whose button has the same name; looking inside the dialog
  // keeps the two apart.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Rời hội thảo' }).click();
  await button(page, 'Phòng hội thảo').waitFor();
  // Gives the room a second to settle before it is joined again.
  await page.waitForTimeout(1000);
};

/** Into a conference's hall */
export const measureRoom = async (browser: Browser, address: string) => {
  const { context, page } = await slowPhone(browser);
  await page.goto(address);
  await signInOn(page, LISTENER);
  await openRoute(page, 'ConferenceDetail', { circle_id: HALL, isMember: true });
  const times: number[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    times.push(await join(page));
    await leave(page);
  }
  await context.close();
  return { "from joining a hall to a speaker's moving picture": seconds(median(times)) };
};
