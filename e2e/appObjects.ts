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

/** Opens a screen, also one that another leads to only by a long way. */
export const openRoute = (page: Page, name: string, params: object = {}) =>
  onObjects(
    page,
    'Object.prototype',
    `function (name, params) {
      this.find((part) => Object.hasOwn(part, 'navigationRef')).navigate(name, JSON.parse(params));
    }`,
    name,
    JSON.stringify(params),
  );
