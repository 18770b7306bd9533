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

type Store = { getDraft: (channel: { cid: string }) => Promise<string | undefined> };
type Opened = { openedStore: { getState: () => { store?: Store } } };

/** What the phone holds of the draft, locked as it is */
const keptDraft = async (page: Page, cid: string) =>
  (await objectWith<Opened>(page, 'openedStore')).evaluate(
    (found, cid) => found?.openedStore.getState().store?.getDraft({ cid }),
    cid,
  );

/** Waits until the phone has stored what this changes in the draft. */
export const untilKept = async (page: Page, change: () => unknown, cid = 'messaging:noi-tiet') => {
  const before = await keptDraft(page, cid);
  await change();
  assert.ok(
    await until(async () => (await keptDraft(page, cid)) !== before),
    'the draft is stored',
  );
};
