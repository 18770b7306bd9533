/**
 * Plays the sound of a stream, also with nothing on the page. Some browsers hold it back from whoever
 * only listens, until he taps on something.
 */
export const playAudio = (stream: MediaStream) => {
  const element = new Audio();
  element.srcObject = stream;
  const taps = new AbortController();
  const play = () =>
    void element.play().catch(({ name }: DOMException) => {
      // Closing it while it starts rejects too, so there is nothing to tell.
      if (name === 'NotAllowedError')
        addEventListener('click', play, { once: true, capture: true, signal: taps.signal });
    });
  play();
  return {
    stop() {
      taps.abort();
      element.srcObject = null;
    },
    /** From 0 to 1 */
    setVolume(volume: number) {
      element.volume = volume;
    },
  };
};
