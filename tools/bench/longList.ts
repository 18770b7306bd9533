/*
 * Measures what it costs to come back from a patient to a long ward list, near its top and far
 * down, and how long saving a note takes. The sandbox first fills the ward; then the same page is
 * used throughout, with a delay on its network. Each step runs until the app has been quiet for a
 * second, so that its late requests aren't counted for the next one.
 */
import type { Browser, Page } from 'playwright-core';
import { signInOn } from '../../e2e/app.ts';
import { button, text } from '../../e2e/seen.ts';
import { seconds, slowPhone } from './measure.ts';

const LATENCY = 150;
/** In milliseconds: after so long without a request, the app has all that it asked for. */
const QUIET = 1000;
const PATIENTS = 200;

/** What the app asks its back end for, until it is quiet. */
const watchRequests = (page: Page) => {
  let count = 0;
  let last = Date.now();
  const note = () => {
    last = Date.now();
  };
  page.on('request', (request) => {
    // Only calls to the back end are counted, but any request puts off the quiet.
    if (request.url().includes('/api/')) count += 1;
    note();
  });
  page.on('requestfinished', note);
  return async (act: () => Promise<unknown>) => {
    count = 0;
    const start = Date.now();
    // Without this, a request from long ago could end the waiting at once.
    note();
    await act();
    while (Date.now() - last < QUIET) await page.waitForTimeout(50);
    // The quiet second isn't part of the time: if the last request ends 600 ms after the start,
    // the loop runs to about 1,600 ms, but `took` is 600.
    return { count, took: last - start };
  };
};

/** The ward's patients, when the doctor has scrolled past many of them. */
export const measureLongList = async (browser: Browser, address: string) => {
  await fetch(`${address}/sandbox/full-ward`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ count: PATIENTS + 50 }),
  });
  const { context, page, session } = await slowPhone(browser);
  await page.goto(address);
  await signInOn(page, 'doctor@zeva.test');
  await session.send('Network.enable');
  // Set only after signing in, which is thus not slowed down; -1 leaves the throughput unlimited.
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: LATENCY,
    downloadThroughput: -1,
    uploadThroughput: -1,
  });
  const during = watchRequests(page);
  await button(page, /Giường còn trống/).click();
  await text(page, 'Lịch đã xếp:').waitFor();

  const patient = button(page, /Phòng/);
  const open = () => patient.nth(3).click();
  const back = () => button(page, 'Quay lại').last().click();
  await during(open);
  const fromTop = await during(back);

  // The wheel turns what lies under the pointer, so that has to be over the list first.
  await page.mouse.move(195, 500);
  // Twenty turns, each waiting for what it makes the app load before the next one.
  for (let rows = 0; rows < PATIENTS; rows += 10) await during(() => page.mouse.wheel(0, 1300));
  await during(open);
  await button(page, 'Tạo ghi chú').click();
  const note = page.getByLabel('Nội dung cần lưu ý hoặc thông tin quan trọng về bệnh nhân');
  await note.fill('Đo huyết áp mỗi 4 giờ');
  // Taken after the text is filled in, so that only saving counts, up to the form's disappearance.
  const start = Date.now();
  await button(page, 'Lưu').click();
  await note.waitFor({ state: 'detached' });
  const saved = Date.now() - start;
  const fromFarDown = await during(back);
  await context.close();
  const cost = ({ count, took }: typeof fromTop) => `${seconds(took)}, ${count} requests`;
  return {
    'back to the first patients of a ward, 150 ms away': cost(fromTop),
    [`back to the ward's patient no. ${PATIENTS}`]: cost(fromFarDown),
    'until a note on him is saved': seconds(saved),
  };
};
