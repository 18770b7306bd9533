import type { TouchEvent } from 'react';

const TIME = 450;
/** No finger lies quite still. */
const SLACK = 10;

type Press = { x: number; y: number; timer: ReturnType<typeof setTimeout>; isDone?: boolean };

/** There is one finger that counts. */
let press: Press | undefined;

const letGo = () => {
  clearTimeout(press?.timer);
  press = undefined;
};

/** For a browser: the handlers of an element that does something when a finger rests on it. */
export const longPress = (run: () => void) => ({
  onTouchStart({ touches }: TouchEvent) {
    const touch = touches[0];
    letGo();
    if (!touch) return;
    const open = () => {
      if (press !== held) return;
      held.isDone = true;
      run();
    };
    // On a busy phone the finger has long moved on; its moves are told before the next frame.
    const timer = setTimeout(() => requestAnimationFrame(open), TIME);
    const held: Press = { x: touch.clientX, y: touch.clientY, timer };
    press = held;
  },
  onTouchMove({ touches }: TouchEvent) {
    const touch = touches[0];
    if (!press || !touch || press.isDone) return;
    if (Math.hypot(touch.clientX - press.x, touch.clientY - press.y) > SLACK) letGo();
  },
  onTouchEnd(event: TouchEvent) {
    // It isn't a tap on what has opened below the finger.
    if (press?.isDone) event.preventDefault();
    letGo();
  },
  onTouchCancel: letGo,
});
