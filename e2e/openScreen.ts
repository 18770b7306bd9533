import assert from 'node:assert/strict';
import { isDeepStrictEqual } from 'node:util';
import type { Page } from 'playwright-core';
import { until } from './app.ts';
import { navigatorOf } from './appObjects.ts';

type Screen = { name: string; params: Record<string, unknown> };

/** The screen that is open, as the app's navigator knows it: screens still to come look alike. */
export const openScreen = async (page: Page) =>
  (await navigatorOf(page)).evaluate((navigator) => {
    const { name = '', params = {} } = navigator?.navigationRef.getCurrentRoute() ?? {};
    return { name, params } as Screen;
  });

/** Waits until the screen is the open one, and gives its parameters. */
export const opens = async (page: Page, name: string, params?: object) => {
  await until(async () => {
    const screen = await openScreen(page);
    return screen.name === name && (!params || isDeepStrictEqual(screen.params, params));
  });
  const screen = await openScreen(page);
  assert.equal(screen.name, name);
  if (params) assert.deepEqual(screen.params, params);
  return screen.params;
};
