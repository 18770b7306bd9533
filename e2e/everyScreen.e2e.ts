import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { routeParams } from './routeParams.ts';

const { signIn, address } = journeys();

/** Video rooms can only be left by answering their question. */
const liveRooms = ['MeetingCall', 'CallScreen2', 'MainScreen2'];

/** Runs in the page: texts below the window's edge that no finger can bring into it. */
const outOfReach = () => {
  const canScroll = (element: Element | null): boolean =>
    !!element &&
    ((/auto|scroll/.test(getComputedStyle(element).overflowY) &&
      element.scrollHeight > element.clientHeight) ||
      canScroll(element.parentElement));
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  const found: string[] = [];
  while (texts.nextNode()) {
    const { parentElement, textContent } = texts.currentNode;
    if (!parentElement?.checkVisibility({ visibilityProperty: true, opacityProperty: true }))
      continue;
    const { top, height } = parentElement.getBoundingClientRect();
    if (height > 0 && top >= innerHeight && !canScroll(parentElement))
      found.push(textContent?.slice(0, 40) ?? '');
  }
  return found.slice(0, 3);
};

test('a doctor can bring into sight whatever a screen has', async () => {
  const page = await signIn();
  const faults: Record<string, string[]> = {};
  for (const [name, params] of Object.entries(await routeParams(address()))) {
    if (liveRooms.includes(name)) continue;
    // Functions among the parameters can't be passed to the page.
    await openRoute(page, name, JSON.parse(JSON.stringify(params ?? {})));
    await until(async () => (await page.locator('[role=progressbar]:visible').count()) === 0);
    const texts = await page.evaluate(outOfReach);
    if (texts.length > 0) faults[name] = texts;
  }
  assert.deepEqual(faults, {});
});
