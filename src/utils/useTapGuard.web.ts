import { useEffect } from 'react';
import type { ViewProps } from 'react-native';
import { taps } from './taps';

/**
 * Look at the whole button: its icon may have been drawn only now, while the button has long been
 * there.
 */
const buttonAround = (target: EventTarget | null) => {
  const element = target as HTMLElement;
  return element.closest<HTMLElement>('[tabindex], button, a, input, textarea') ?? element;
};

const stop = (event: Event) => {
  event.stopPropagation();
  event.preventDefault();
};

const guard = (event: MouseEvent) => {
  const { target, clientX: x, clientY: y, timeStamp: time, detail } = event;
  // `detail` is 0 when a key or a screen reader pressed the button, which is always meant.
  if (detail === 0) return;
  const tap = { target: buttonAround(target), x, y, time };
  // A single mouse click is meant as well: the pointer had to be moved there. A double click may
  // not be.
  const isMeant = (event as PointerEvent).pointerType === 'mouse' && detail === 1;
  if (isMeant) taps.remember(tap);
  else if (taps.isStray(tap)) stop(event);
};

/** Nor does such a tap take the keyboard from the field in which a form begins. */
const keepFocus = (event: PointerEvent) => {
  if (event.pointerType !== 'mouse' && taps.isNew(event.target)) event.preventDefault();
};

const noteAppearances = (changes: MutationRecord[]) => {
  for (const { addedNodes } of changes) addedNodes.forEach(taps.appear);
};

/** Looks at each click before the buttons do, by listening in the capture phase. */
export const useTapGuard = (): ViewProps => {
  useEffect(() => {
    const observer = new MutationObserver(noteAppearances);
    observer.observe(document.body, { childList: true, subtree: true });
    document.addEventListener('click', guard, true);
    document.addEventListener('pointerdown', keepFocus, true);
    return () => {
      observer.disconnect();
      document.removeEventListener('click', guard, true);
      document.removeEventListener('pointerdown', keepFocus, true);
    };
  }, []);
  return {};
};
