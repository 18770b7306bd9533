/** A sound that goes out as loudly as it is set, from 0 to 1 */
export const openVolume = (sound: MediaStreamTrack) => {
  const mixer = new AudioContext();
  const loudness = mixer.createGain();
  const out = mixer.createMediaStreamDestination();
  mixer
    .createMediaStreamSource(new MediaStream([sound]))
    .connect(loudness)
    .connect(out);
  return {
    track: out.stream.getAudioTracks()[0] ?? sound,
    setVolume(volume: number) {
      loudness.gain.value = volume;
    },
    close: () => void mixer.close(),
  };
};
