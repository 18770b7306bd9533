type PhoneTrack = { _setVolume(volume: number): void };

/** A phone plays what arrives by itself. */
export const playAudio = (stream: MediaStream) => ({
  stop() {},
  /** From 0 to 1 */
  setVolume(volume: number) {
    for (const track of stream.getAudioTracks())
      (track as unknown as PhoneTrack)._setVolume(volume);
  },
});
