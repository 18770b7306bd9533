const PLAYLIST = 'application/vnd.apple.mpegurl';
/** Milliseconds until a stream that broke off is asked for again */
const PAUSE = 3000;

/**
 * Plays a live stream in a browser, and goes on trying; returns what ends it. Some browsers hold
 * everything with sound back until the page is tapped.
 */
export const playStream = (video: HTMLVideoElement, url: string, onHeldBack: () => void) => {
  let isOpen = true;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let release = () => {};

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
    player.on(Hls.Events.ERROR, (_, { fatal }) => {
      if (fatal) retry();
    });
    player.loadSource(url);
    player.attachMedia(video);
  };

  const retry = () => {
    clearTimeout(timer);
    if (isOpen) timer = setTimeout(() => start().catch(retry), PAUSE);
  };

  /** A phone's browser stops it in the background; what was missed meanwhile is over. */
  const comeBack = () => {
    if (document.visibilityState === 'visible' && video.paused) void start().catch(retry);
  };

  video.addEventListener('loadedmetadata', play);
  video.addEventListener('error', retry);
  document.addEventListener('visibilitychange', comeBack);
  start().catch(retry);
  return () => {
    isOpen = false;
    clearTimeout(timer);
    video.removeEventListener('loadedmetadata', play);
    video.removeEventListener('error', retry);
    document.removeEventListener('visibilitychange', comeBack);
    release();
    video.removeAttribute('src');
    video.load();
  };
};
