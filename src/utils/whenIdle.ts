const AT_THE_LATEST = 2000;
const WITHOUT_SUPPORT = 200;

/** Runs something that nobody waits for once the app has a moment for it. Gives what calls it off. */
export const whenIdle = (run: () => void) => {
  // Safari doesn't tell.
  if (!globalThis.requestIdleCallback) {
    const timer = setTimeout(run, WITHOUT_SUPPORT);
    return () => clearTimeout(timer);
  }
  const callback = requestIdleCallback(run, { timeout: AT_THE_LATEST });
  return () => cancelIdleCallback(callback);
};
