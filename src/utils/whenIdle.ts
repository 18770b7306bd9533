const AT_THE_LATEST = 2000;
const WITHOUT_SUPPORT = 200;

/** Runs something that can wait, once the app is idle. Returns a function that cancels it. */
export const whenIdle = (run: () => void) => {
  // Safari has no `requestIdleCallback`.
  if (!globalThis.requestIdleCallback) {
    const timer = setTimeout(run, WITHOUT_SUPPORT);
    return () => clearTimeout(timer);
  }
  const callback = requestIdleCallback(run, { timeout: AT_THE_LATEST });
  return () => cancelIdleCallback(callback);
};
