import type { Page } from 'playwright-core';
import { button } from './seen.ts';

/** Where one writes. A thread has a box of its own, above that of the conversation. */
export const box = (page: Page) => page.getByRole('textbox', { name: 'Gửi tin nhắn' }).last();

/** Opens a conversation by the beginning of its name. */
export const openChat = async (page: Page, name: string) => {
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await page.getByRole('button', { name: new RegExp(`^${name}`) }).click();
  await box(page).waitFor();
};

export const write = async (page: Page, text: string) => {
  await box(page).fill(text);
  await button(page, 'Gửi').last().click();
};
