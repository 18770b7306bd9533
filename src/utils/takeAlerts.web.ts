import { alertQueue } from './alertQueue';

/** Closes all alerts, and tells what they were. */
export const takeAlerts = () => {
  const taken = alertQueue.getState();
  for (const { id } of taken) alertQueue.remove(id);
  return taken;
};
