import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { until } from './app.ts';
import { objectWith } from './appObjects.ts';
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

type Store = {
  getDraft: (channel: { cid: string }) => Promise<string | undefined>;
  session: {
    reads: { getMessages: (cid: string, paging: { limit: number }) => Promise<{ id: string }[]> };
  };
};
type Opened = { openedStore: { getState: () => { store?: Store } } };
type Kept = { cid?: string; what?: 'draft' | 'newest message' };

/** What the phone holds of a chat, locked as it is */
const keptOf = async (page: Page, kept: Kept) =>
  (await objectWith<Opened>(page, 'openedStore')).evaluate(
    async (found, { cid = 'messaging:noi-tiet', what = 'draft' }) => {
      const store = found?.openedStore.getState().store;
      if (what === 'draft') return store?.getDraft({ cid });
      return (await store?.session.reads.getMessages(cid, { limit: 1 }))?.[0]?.id;
    },
    kept,
  );

/** Waits until the phone has stored what this changes in a chat. */
export const untilKept = async (page: Page, change: () => unknown, kept: Kept = {}) => {
  const before = await keptOf(page, kept);
  await change();
  assert.ok(await until(async () => (await keptOf(page, kept)) !== before), 'it is stored');
};
