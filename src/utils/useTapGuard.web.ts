import { useEffect } from 'react';
import type { ViewProps } from 'react-native';
import { taps } from './taps';

const stopStray = (event: MouseEvent) => {
  const { target, clientX: x, clientY: y, timeStamp: time, detail } = event;
  // A key or a screen reader pressed the button: these know what they press.
  if (detail === 0) return;
  const isMouse = (event as PointerEvent).pointerType === 'mouse';
  const tap = { target: target as HTMLElement, x, y, time };
  if (!taps.isStray(tap, isMouse ? detail > 1 : undefined)) return;
  event.stopPropagation();
  event.preventDefault();
};

/** A browser presses buttons by its clicks, which come here first. */
export const useTapGuard = (): ViewProps => {
  useEffect(() => {
    document.addEventListener('click', stopStray, true);
    return () => document.removeEventListener('click', stopStray, true);
  }, []);
  return {};
};
