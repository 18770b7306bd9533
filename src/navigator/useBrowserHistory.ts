/** Phones have a back gesture of their own, which the navigator follows. */
export const useBrowserHistory = () => {};
