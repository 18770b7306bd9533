import type { Page } from 'playwright-core';

// Only what is in sight: the screens below the one in front stay in the page.

/** By its whole name, or by a pattern */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });

export const text = (page: Page, words: string | RegExp) =>
  page.getByText(words).filter({ visible: true });

export const goBack = (page: Page) => button(page, 'Quay lại').last().click();
