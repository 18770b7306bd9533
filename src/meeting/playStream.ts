import { STREAM_PAUSE, type StreamFigures } from './streamPlayerProps';

const PLAYLIST = 'application/vnd.apple.mpegurl';

/** Milliseconds between the current position and the end of the loaded video */
const timeLeft = (ranges: TimeRanges, now: number) => {
  const end = ranges.length > 0 ? ranges.end(ranges.length - 1) : 0;
  return end > now ? (end - now) * 1000 : undefined;
};

/**
 * Plays a live stream in a browser, and retries until it is stopped. Some browsers block playback
 * with sound until the page is tapped: then `onHeldBack` is called.
 */
export const playStream = (video: HTMLVideoElement, url: string, onHeldBack: () => void) => {
  let isOpen = true;
  let isLeftPaused = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let release = () => {};
  let readLoaded = (): StreamFigures => ({});

  const play = () =>
    void video.play().catch(({ name }: DOMException) => {
      if (name === 'NotAllowedError') onHeldBack();
    });

  const start = async () => {
    release();
    if (video.canPlayType(PLAYLIST)) {
      video.src = url;
      return;
    }
    const { default: Hls } = await import('hls.js/light');
    if (!isOpen) return;
    const player = new Hls();
    release = () => player.destroy();
    let bytes = 0;
    let seconds = 0;
    player.on(Hls.Events.FRAG_LOADED, (_, { frag }) => {
      bytes += frag.stats.loaded;
      seconds += frag.duration;
    });
    readLoaded = () => ({
      bandwidthEstimate: player.bandwidthEstimate,
      totalBytesLoaded: bytes,
      distanceFromLive: player.latency * 1000,
      averageBitrate: seconds > 0 ? (bytes * 8) / seconds : undefined,
    });
    player.on(Hls.Events.ERROR, (_, { fatal }) => {
      if (fatal) retry();
    });
    player.loadSource(url);
    player.attachMedia(video);
  };

  const retry = () => {
    clearTimeout(timer);
    if (isOpen) timer = setTimeout(() => start().catch(retry), STREAM_PAUSE);
  };

  const startAnew = () => {
    isOpen = true;
    start().catch(retry);
  };

  const stop = () => {
    isOpen = false;
    clearTimeout(timer);
    release();
    video.removeAttribute('src');
    video.load();
  };

  /**
   * Phone browsers pause the video in the background. When the page is visible again, go on with
   * the present picture, not where it stopped.
   */
  const comeBack = () => {
    if (document.visibilityState !== 'visible') isLeftPaused = video.controls && video.paused;
    else if (isOpen && video.paused && !isLeftPaused) startAnew();
  };

  video.addEventListener('loadedmetadata', play);
  video.addEventListener('error', retry);
  document.addEventListener('visibilitychange', comeBack);
  startAnew();
  return {
    startAnew,
    stop,
    readFigures: (): StreamFigures => ({
      bufferedDuration: timeLeft(video.buffered, video.currentTime) ?? 0,
      distanceFromLive: timeLeft(video.seekable, video.currentTime),
      droppedFrameCount: video.getVideoPlaybackQuality().droppedVideoFrames,
      videoHeight: video.videoHeight,
      videoWidth: video.videoWidth,
      ...readLoaded(),
    }),
    end() {
      video.removeEventListener('loadedmetadata', play);
      video.removeEventListener('error', retry);
      document.removeEventListener('visibilitychange', comeBack);
      stop();
    },
  };
};
