import { setTimeout } from 'node:timers/promises';
import type { Page } from 'playwright-core';

const LINE = 300;
const TURNS = 6;

/**
 * Simulates a slow connection: the answers to a screen's requests arrive one by one, in the order
 * of the requests or in reverse.
 */
export const slowDown = async (page: Page, isReversed: boolean) => {
  let asked = 0;
  let open = 0;
  await page.route('**/*', async (request) => {
    const place = asked++ % TURNS;
    const turn = isReversed ? TURNS - 1 - place : place;
    open++;
    await setTimeout(LINE + turn * 100);
    // The screen may have been closed meanwhile, with its requests.
    await request.continue().catch(() => {});
    open--;
  });
  /** Waits until the screen has all its answers. */
  return async () => {
    for (let quiet = 0; quiet < 5; quiet = open ? 0 : quiet + 1) await setTimeout(100);
  };
};

/**
 * Records where each button stands when it could first be pressed, and names those that have moved
 * since, so that a tap could miss them.
 */
export const watchButtons = (page: Page) =>
  page.evaluate(() => {
    type Place = { x: number; y: number; since: number };
    const places = new Map<Element, Place>();
    const moved = new Set<string>();
    // In frames, of which a busy machine draws fewer: nobody taps faster than this, so a list may
    // still measure its first rows.
    const FINGER = 6;
    let frame = 0;

    const canBePressed = (button: Element, { left, top, width, height }: DOMRect) => {
      const hit = document.elementFromPoint(left + width / 2, top + height / 2);
      return !!hit && button.contains(hit);
    };

    const look = () => {
      frame += 1;
      for (const button of document.querySelectorAll('[role=button], [role=tab]')) {
        const box = button.getBoundingClientRect();
        const isPushedOut = places.has(button) && box.top >= innerHeight;
        if (!isPushedOut && !canBePressed(button, box)) {
          places.delete(button);
          continue;
        }
        // A button may grow; what counts is where it begins.
        const { x, y } = box;
        const before = places.get(button);
        if (before && Math.hypot(before.x - x, before.y - y) < 2) continue;
        if (before && frame - before.since > FINGER) {
          const name = button.getAttribute('aria-label') ?? button.textContent?.trim();
          moved.add(
            `${name?.slice(0, 50)}: ${Math.round(x - before.x)}, ${Math.round(y - before.y)}`,
          );
        }
        places.set(button, { x, y, since: frame });
      }
      if (Reflect.get(window, 'movedButtons') === moved) requestAnimationFrame(look);
    };
    Reflect.set(window, 'movedButtons', moved);
    look();
  });

/** What has moved since, and the end of the watch. */
export const movedButtons = (page: Page) =>
  page.evaluate(() => {
    const moved: Set<string> = Reflect.get(window, 'movedButtons');
    Reflect.deleteProperty(window, 'movedButtons');
    return [...moved];
  });
