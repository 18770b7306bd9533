import { useEffect } from 'react';
import type { ViewProps } from 'react-native';
import { taps } from './taps';

/** A picture may only now have come into a button that has long been there. */
const buttonAround = (target: EventTarget | null) => {
  const element = target as HTMLElement;
  return element.closest<HTMLElement>('[tabindex="0"], button, a, input, textarea') ?? element;
};

const stop = (event: Event) => {
  event.stopPropagation();
  event.preventDefault();
};

const guard = (event: MouseEvent) => {
  const { target, clientX: x, clientY: y, timeStamp: time, detail } = event;
  // A key or a screen reader pressed the button: these know what they press.
  if (detail === 0) return;
  const tap = { target: buttonAround(target), x, y, time };
  // So does a mouse, which has to be moved there, unless it clicks twice.
  const isMeant = (event as PointerEvent).pointerType === 'mouse' && detail === 1;
  if (isMeant) taps.remember(tap);
  else if (taps.isStray(tap)) stop(event);
};

const noteAppearances = (changes: MutationRecord[]) => {
  for (const { addedNodes } of changes) addedNodes.forEach(taps.appear);
};

/** A browser presses buttons by its clicks, which come here first. */
export const useTapGuard = (): ViewProps => {
  useEffect(() => {
    const observer = new MutationObserver(noteAppearances);
    observer.observe(document.body, { childList: true, subtree: true });
    document.addEventListener('click', guard, true);
    return () => {
      observer.disconnect();
      document.removeEventListener('click', guard, true);
    };
  }, []);
  return {};
};
