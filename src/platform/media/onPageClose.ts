/** A phone closes the connections of an app that ends. Returns a function that takes it back. */
export const onPageClose = (_close: () => void) => () => {};
