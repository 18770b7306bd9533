import { focusManager, onlineManager } from '@tanstack/react-query';

// In milliseconds
const LOOK_AGAIN_AFTER = 10_000;
const READ_AGAIN_AFTER = 5 * 60_000;

/**
 * Reads anew what is on the screen every few minutes, as if the doctor had just come back to it: he
 * may leave it open all day, and a computer that wakes up doesn't say so. Timers stand still while
 * it sleeps, so the clock decides.
 */
export const refreshWithTime = () => {
  let readAt = Date.now();
  const timer = setInterval(() => {
    if (Math.abs(Date.now() - readAt) < READ_AGAIN_AFTER) return;
    readAt = Date.now();
    if (onlineManager.isOnline()) focusManager.onFocus();
  }, LOOK_AGAIN_AFTER);
  return () => clearInterval(timer);
};
