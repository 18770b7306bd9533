import type { Browser, Page } from 'playwright-core';

const SLOWED = 4;

export const median = (values: number[]) =>
  values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

export const seconds = (ms: number) => `${(ms / 1000).toFixed(2)} s`;

/** A phone with nothing stored, whose processor is slow. */
export const slowPhone = async (browser: Browser) => {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'vi-VN',
  });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  await page.addInitScript(() =>
    document.addEventListener('click', () => performance.mark('press'), true),
  );
  return { context, page, session };
};

/** When something is on the screen, on the page's own clock. */
export const shownAt = (page: Page, selector: string, text = '') =>
  page.evaluate(
    ([selector, text]) =>
      new Promise<number>((resolve) => {
        const look = () => {
          const found = [...document.querySelectorAll<HTMLElement>(selector)];
          if (
            found.some((element) => element.checkVisibility() && element.textContent.includes(text))
          )
            resolve(performance.now());
          else requestAnimationFrame(look);
        };
        look();
      }),
    [selector, text] as const,
  );

/** The last press, which is the one on the button: what comes before it takes its time as well. */
export const pressedAt = (page: Page) =>
  page.evaluate(() => performance.getEntriesByName('press').at(-1)?.startTime ?? 0);

/** Notes when the screen is drawn, until the returned function is called. */
export const watchFrames = async (page: Page) => {
  await page.evaluate(() => {
    const times: number[] = [];
    const note = (time: number) => {
      times.push(time);
      if (Reflect.get(window, 'frames_') === times) requestAnimationFrame(note);
    };
    Reflect.set(window, 'frames_', times);
    requestAnimationFrame(note);
  });
  return async () => {
    const times = await page.evaluate(() => {
      const noted: number[] = Reflect.get(window, 'frames_');
      Reflect.deleteProperty(window, 'frames_');
      return noted;
    });
    const gaps = times.slice(1).map((time, index) => time - (times[index] ?? 0));
    const lasted = (times.at(-1) ?? 0) - (times[0] ?? 0);
    return { perSecond: Math.round((gaps.length * 1000) / lasted), longest: Math.max(...gaps) };
  };
};
