/** When the tab is closed or reloaded. Returns a function that takes it back. */
export const onPageClose = (close: () => void) => {
  globalThis.addEventListener('pagehide', close);
  return () => globalThis.removeEventListener('pagehide', close);
};
