import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useCallback, useEffect, useImperativeHandle, useRef } from 'react';
import { AppState } from 'react-native';
import type { StreamPlayerProps } from './streamPlayerProps';
import { useIsOnPhone } from './useIsOnPhone';

/** Milliseconds until a stream that broke off is asked for again */
const PAUSE = 3000;

/** What a room shows to its viewers, live. */
export const StreamPlayer = ({ url, onReadyChange, playerRef, style }: StreamPlayerProps) => {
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
  }));

  return (
    <VideoView
      ref={view}
      player={player}
      nativeControls={false}
      contentFit="contain"
      style={style}
    />
  );
};
