import assert from 'node:assert/strict';
import type { CDPSession, Page } from 'playwright-core';

/** Runs a function in the page on an object that only the browser's debugger can find. */
const onFound = async <Value>(
  page: Page,
  find: (debug: CDPSession) => Promise<string | undefined>,
  run: string,
  values: string[],
) => {
  const debug = await page.context().newCDPSession(page);
  const answer = await debug.send('Runtime.callFunctionOn', {
    objectId: await find(debug),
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
 * Runs a function on all objects in the page's memory that have this prototype, as the browser's
 * debugger finds them. So the app needs no special access for tests.
 */
export const onObjects = <Value>(
  page: Page,
  prototype: string,
  run: string,
  ...values: string[]
) => {
  const find = async (debug: CDPSession) => {
    const { result } = await debug.send('Runtime.evaluate', { expression: prototype });
    const { objects } = await debug.send('Runtime.queryObjects', {
      prototypeObjectId: result.objectId ?? '',
    });
    return objects.objectId;
  };
  return onFound<Value>(page, find, run, values);
};

/**
 * Runs in a new page and notes its connections to others. Looking for them in its whole memory takes
 * half a second, and journeys do so again and again until somebody is heard.
 */
export const noteConnections = () => {
  const connections: RTCPeerConnection[] = [];
  Object.assign(window, { connections });
  window.RTCPeerConnection = new Proxy(RTCPeerConnection, {
    construct(Connection, options) {
      const connection = new Connection(...options);
      connections.push(connection);
      return connection;
    },
  });
};

/** The page's open connections to others in calls and video rooms */
export const connectionsOn = (page: Page) =>
  page.evaluateHandle(() => {
    const connections: RTCPeerConnection[] = Reflect.get(window, 'connections');
    return connections.filter(({ connectionState }) => connectionState === 'connected');
  });

/**
 * Runs a function on everything that the app's modules export: their list is among what their loader
 * closes over.
 */
export const onModules = <Value>(page: Page, run: string, ...values: string[]) => {
  const find = async (debug: CDPSession) => {
    const { result } = await debug.send('Runtime.evaluate', { expression: '__r' });
    const { internalProperties } = await debug.send('Runtime.getProperties', {
      objectId: result.objectId ?? '',
    });
    return internalProperties?.find(({ name }) => name === '[[Scopes]]')?.value?.objectId;
  };
  const all = `Object.values(this[0].object)
    .flatMap((variable) => (variable instanceof Map ? [...variable.values()] : []))
    .map((module) => module.publicModule?.exports ?? {})`;
  return onFound<Value>(
    page,
    find,
    `function (...values) { return (${run}).apply(${all}, values); }`,
    values,
  );
};

/**
 * Finds the object in the app that has this property, if there is one yet: most are modules. Searching
 * the whole memory takes a second, so it comes last, and the page remembers the result until it is
 * reloaded.
 */
export const objectWith = async <Kind>(page: Page, property: string) => {
  const place = `found ${property}`;
  const remember = `function (place, property) {
    const found = this.find((candidate) => Object.hasOwn(candidate, property));
    if (found) window[place] = found;
  }`;
  const isFound = () => page.evaluate((place) => place in window, place);
  if (!(await isFound())) await onModules(page, remember, place, property);
  if (!(await isFound())) await onObjects(page, 'Object.prototype', remember, place, property);
  return page.evaluateHandle((place) => Reflect.get(window, place) as Kind | undefined, place);
};

type Route = { name: string; params?: object };
type Navigator = {
  navigate: (name: string, params: object) => void;
  navigationRef: {
    getCurrentRoute: () => Route | undefined;
    getRootState: () => { routes: Route[] };
    resetRoot: (state: { routes: Route[] }) => void;
  };
};

export const navigatorOf = (page: Page) => objectWith<Navigator>(page, 'navigationRef');

/** Opens a screen directly, without the many taps that would lead to it. */
export const openRoute = async (page: Page, name: string, params: object = {}) =>
  (await navigatorOf(page)).evaluate(
    (navigator, { name, params }) => navigator?.navigate(name, params),
    { name, params },
  );

/**
 * Leaves whatever is open, and forgets what was loaded. Fails, or returns false, if the app can't be
 * used as before: nobody is signed in, time stands still, or something covers all screens.
 */
export const goHome = async (page: Page) => {
  if (await page.evaluate(() => '__pwClock' in window)) return false;
  const rooms = await objectWith<{ meetings: { forget: () => void } }>(page, 'meetings');
  await rooms.evaluate((found) => found?.meetings.forget());
  const cache = await objectWith<{ queryClient: { clear: () => void } }>(page, 'queryClient');
  await cache.evaluate((found) => found?.queryClient.clear());
  const navigator = await navigatorOf(page);
  const leaveAll = () =>
    navigator.evaluate((found) => {
      const [root] = found?.navigationRef.getRootState().routes ?? [];
      if (root) found?.navigationRef.resetRoot({ routes: [{ name: root.name }] });
    });
  await leaveAll();
  const tabs = page.getByRole('tablist').first();
  const question = page.getByRole('alertdialog').last();
  const password = page.getByLabel(/^(mật khẩu|password|mot de passe)$/i);
  await tabs.or(question).or(password).first().waitFor();
  if (await password.isVisible()) return false;
  if (await question.isVisible()) {
    // Forms and video rooms ask first.
    const leave = question.getByRole('button', {
      name: /^(Bỏ thay đổi|Discard|Abandonner|Rời |Quay lại sau)/,
    });
    if (!(await leave.isVisible())) return false;
    await leave.click();
    await question.waitFor({ state: 'detached' });
    await leaveAll();
  }
  await tabs.getByRole('tab').first().click({ trial: true });
  return true;
};
