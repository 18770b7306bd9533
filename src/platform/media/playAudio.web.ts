/** Plays the sound of a stream, also with nothing on the page. Returns a function that ends it. */
export const playAudio = (stream: MediaStream) => {
  const element = new Audio();
  element.srcObject = stream;
  // Closing it while it starts rejects too, so there is nothing to tell.
  element.play().catch(() => {});
  return () => {
    element.srcObject = null;
  };
};
