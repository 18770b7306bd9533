import type { Page } from 'playwright-core';

// Screens below the one in front stay in the page, so these find only what is visible.

/** By its exact name, or by a pattern */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

export const tab = (page: Page, name: string | RegExp) =>
  page.getByRole('tab', { name, exact: true }).filter({ visible: true });

export const text = (page: Page, words: string | RegExp) =>
  page.getByText(words).filter({ visible: true });

/** Holds back the answers to matching requests until the returned function is called. */
export const holdAnswers = async (page: Page, address: RegExp) => {
  const { promise, resolve } = Promise.withResolvers<void>();
  await page.route(address, async (request) => {
    await promise;
    await request.continue();
  });
  return async () => {
    const answered = page.waitForResponse(address);
    resolve();
    await answered;
    await page.unroute(address);
    // Give the app a moment to react to the answer.
    await page.waitForTimeout(500);
  };
};

/** Chooses a date by the texts in its lists: chooseDate(page, '05', '03', '1968') */
export const chooseDate = async (page: Page, ...parts: string[]) => {
  const lists = page.locator('select').filter({ visible: true });
  for (const [at, label] of parts.entries()) await lists.nth(at).selectOption({ label });
};

export const goBack = (page: Page) => button(page, 'Quay lại').last().click();

/** What the browser itself asks from now on; the doctor says yes. */
export const questionsOn = (page: Page) => {
  const questions: string[] = [];
  page.on('dialog', (dialog) => {
    questions.push(dialog.type());
    dialog.accept();
  });
  return questions;
};
