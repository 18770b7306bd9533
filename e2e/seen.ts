import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { until } from './app.ts';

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

/** Chooses a free time of tomorrow in a booking. */
export const chooseTomorrow = async (page: Page, time: string) => {
  const date = new Date();
  date.setDate(date.getDate() + 1);
  const name = new RegExp(` ${date.getDate()} Tháng ${date.getMonth() + 1} ${date.getFullYear()}$`);
  const day = page.getByRole('radio', { name });
  await page.getByRole('heading', { name: /^Tháng/ }).waitFor();
  if (!(await day.isVisible())) await button(page, 'Tháng sau').click();
  await day.click();
  // The times stand below the fold until they come into sight by themselves.
  const free = page.getByRole('radiogroup', { name: 'Chọn thời gian' });
  const isInSight = async () => {
    const { y = 999, height = 0 } = (await free.boundingBox()) ?? {};
    return y + height < 844;
  };
  assert.ok(await until(isInSight), 'the free times are seen');
  await page.getByRole('radio', { name: new RegExp(`^${time}`) }).click();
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
