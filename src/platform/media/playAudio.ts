/** A phone plays what arrives by itself. Returns a function that ends it. */
export const playAudio = (_stream: MediaStream) => () => {};
