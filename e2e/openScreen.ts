import type { Page } from 'playwright-core';

type Screen = { name: string; params: Record<string, unknown> };

/**
 * The screen that is open, as the app's navigator knows it: screens that are still to come look
 * alike. The browser's debugger finds the navigator, so the app needs no door for tests.
 */
export const openScreen = async (page: Page): Promise<Screen> => {
  const debug = await page.context().newCDPSession(page);
  const { result } = await debug.send('Runtime.evaluate', { expression: 'Object.prototype' });
  const { objects } = await debug.send('Runtime.queryObjects', {
    prototypeObjectId: result.objectId ?? '',
  });
  const answer = await debug.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: `function () {
      const { navigationRef } = this.find((part) => Object.hasOwn(part, 'navigationRef'));
      const { name, params = {} } = navigationRef.getCurrentRoute();
      return { name, params };
    }`,
    returnByValue: true,
  });
  await debug.detach();
  return answer.result.value;
};
