/** Plays the sound of a stream, also with nothing on the page. */
export const playAudio = (stream: MediaStream) => {
  const element = new Audio();
  element.srcObject = stream;
  // Closing it while it starts rejects too, so there is nothing to tell.
  element.play().catch(() => {});
  return {
    stop() {
      element.srcObject = null;
    },
    /** From 0 to 1 */
    setVolume(volume: number) {
      element.volume = volume;
    },
  };
};
