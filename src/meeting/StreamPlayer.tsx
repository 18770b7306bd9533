import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useCallback, useEffect, useImperativeHandle, useRef } from 'react';
import { AppState } from 'react-native';
import type { StreamFigures, StreamPlayerProps } from './streamPlayerProps';
import { useIsOnPhone } from './useIsOnPhone';

/** Milliseconds until a stream that broke off is asked for again */
const PAUSE = 3000;

const figuresOf = (player: VideoPlayer): StreamFigures => {
  const { bufferedPosition, currentTime, currentOffsetFromLive, videoTrack } = player;
  const hasBuffer = bufferedPosition >= 0;
  return {
    bufferedDuration: hasBuffer ? Math.max(0, bufferedPosition - currentTime) * 1000 : undefined,
    distanceFromLive: currentOffsetFromLive === null ? undefined : currentOffsetFromLive * 1000,
    averageBitrate: videoTrack?.averageBitrate ?? undefined,
    videoHeight: videoTrack?.size.height,
    videoWidth: videoTrack?.size.width,
  };
};

/** What a room shows to its viewers, live. */
export const StreamPlayer = ({ url, hasControls = false, style, ...props }: StreamPlayerProps) => {
  const { onReadyChange, playerRef } = props;
  const view = useRef<VideoView>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const player = useVideoPlayer({ uri: url, contentType: 'hls' }, (created) => created.play());
  const isOnPhone = useIsOnPhone();

  const startAnew = useCallback(async () => {
    await player.replaceAsync({ uri: url, contentType: 'hls' });
    player.play();
  }, [player, url]);

  useEffect(() => {
    player.muted = isOnPhone;
  }, [player, isOnPhone]);

  useEffect(() => {
    // What was missed in the background is over.
    const awake = AppState.addEventListener('change', (state) => {
      if (state === 'active') startAnew().catch(() => {});
    });
    return () => {
      awake.remove();
      clearTimeout(timer.current);
    };
  }, [startAnew]);

  useEventListener(player, 'statusChange', ({ status }) => {
    onReadyChange?.(status === 'readyToPlay');
    clearTimeout(timer.current);
    if (status === 'error') timer.current = setTimeout(() => startAnew().catch(() => {}), PAUSE);
  });

  useImperativeHandle(playerRef, () => ({
    openFullScreen: () => void view.current?.enterFullscreen(),
    startAnew: () => void startAnew().catch(() => {}),
    stop: () => void player.replaceAsync(null).catch(() => {}),
    pause: () => player.pause(),
    resume: () => player.play(),
    seekBy: (seconds) => player.seekBy(seconds),
    setVolume: (volume) => {
      player.volume = volume;
    },
    readFigures: () => figuresOf(player),
  }));

  return (
    <VideoView
      ref={view}
      player={player}
      nativeControls={hasControls}
      contentFit="contain"
      style={style}
    />
  );
};
