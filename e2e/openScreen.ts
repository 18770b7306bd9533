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
