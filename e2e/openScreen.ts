import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { onObjects } from './appObjects.ts';

type Screen = { name: string; params: Record<string, unknown> };

/** The screen that is open, as the app's navigator knows it: screens still to come look alike. */
export const openScreen = (page: Page) =>
  onObjects<Screen>(
    page,
    'Object.prototype',
    `function () {
      const { navigationRef } = this.find((part) => Object.hasOwn(part, 'navigationRef'));
      const { name, params = {} } = navigationRef.getCurrentRoute();
      return { name, params };
    }`,
  );

/** Waits until the screen is the open one. */
export const opens = async (page: Page, name: string, params?: object) => {
  for (let tries = 0; tries < 50 && (await openScreen(page)).name !== name; tries += 1)
    await page.waitForTimeout(100);
  const screen = await openScreen(page);
  assert.equal(screen.name, name);
  if (params) assert.deepEqual(screen.params, params);
};
