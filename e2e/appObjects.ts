import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

/**
 * Runs a function on all living objects of a kind, as the browser's debugger finds them: the app
 * needs no door for tests.
 */
export const onObjects = async <Value>(
  page: Page,
  prototype: string,
  run: string,
  ...values: string[]
) => {
  const debug = await page.context().newCDPSession(page);
  const { result } = await debug.send('Runtime.evaluate', { expression: prototype });
  const { objects } = await debug.send('Runtime.queryObjects', {
    prototypeObjectId: result.objectId ?? '',
  });
  const answer = await debug.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: run,
    arguments: values.map((value) => ({ value })),
    awaitPromise: true,
    returnByValue: true,
  });
  await debug.detach();
  assert.equal(answer.exceptionDetails, undefined);
  return answer.result.value as Value;
};

/**
 * The object of the app that has this property, if there is one yet. The search walks through the
 * whole memory, so the page remembers what was found until it is loaded anew.
 */
export const objectWith = async <Kind>(page: Page, property: string) => {
  const place = `found ${property}`;
  if (!(await page.evaluate((place) => place in window, place)))
    await onObjects(
      page,
      'Object.prototype',
      `function (place, property) {
        const found = this.find((candidate) => Object.hasOwn(candidate, property));
        if (found) window[place] = found;
      }`,
      place,
      property,
    );
  return page.evaluateHandle((place) => Reflect.get(window, place) as Kind | undefined, place);
};

type Navigator = {
  navigate: (name: string, params: object) => void;
  navigationRef: { getCurrentRoute: () => { name: string; params?: object } | undefined };
};

export const navigatorOf = (page: Page) => objectWith<Navigator>(page, 'navigationRef');

/** Opens a screen, also one that another leads to only by a long way. */
export const openRoute = async (page: Page, name: string, params: object = {}) =>
  (await navigatorOf(page)).evaluate(
    (navigator, { name, params }) => navigator?.navigate(name, params),
    { name, params },
  );
