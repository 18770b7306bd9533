/** Phones share a screen without its sound, so none comes here. */
export const openVolume = (track: MediaStreamTrack) => ({
  track,
  setVolume(_volume: number) {},
  close() {},
});
