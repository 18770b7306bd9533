import { onlineManager } from '@tanstack/react-query';
import { refreshScreens } from './refreshScreens';

// In milliseconds
const LOOK_AGAIN_AFTER = 10_000;
const READ_AGAIN_AFTER = 5 * 60_000;

/**
 * Refreshes the screens every few minutes: the doctor may leave them open all day, and a computer that
 * wakes up doesn't say so. Timers stand still while it sleeps, so the clock decides.
 */
export const refreshWithTime = () => {
  let readAt = Date.now();
  const timer = setInterval(() => {
    if (Math.abs(Date.now() - readAt) < READ_AGAIN_AFTER) return;
    readAt = Date.now();
    if (onlineManager.isOnline()) refreshScreens();
  }, LOOK_AGAIN_AFTER);
  return () => clearInterval(timer);
};
