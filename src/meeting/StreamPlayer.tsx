import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useCallback, useEffect, useImperativeHandle, useRef } from 'react';
import { AppState } from 'react-native';
import { isIOS } from '../utils/platform';
import { STREAM_PAUSE, type StreamFigures, type StreamPlayerProps } from './streamPlayerProps';
import { useIsOnPhone } from './useIsOnPhone';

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
  const isLeftPaused = useRef(false);

  const startAnew = useCallback(async () => {
    isLeftPaused.current = false;
    await player.replaceAsync({ uri: url, contentType: 'hls' });
    player.play();
  }, [player, url]);

  useEffect(() => {
    player.muted = isOnPhone;
  }, [player, isOnPhone]);

  useEffect(() => {
    // After a while in the background, show the live picture, not what was missed. Below an iPhone's
    // notices and controls, the app is only inactive, and the stream goes on.
    let wasAway = false;
    const awake = AppState.addEventListener('change', (state) => {
      const hasGoneOn = !wasAway && player.playing;
      if (state === 'active' && !hasGoneOn && !isLeftPaused.current) startAnew().catch(() => {});
      // Android pauses it there, but not in full screen, which takes the app from the front as well.
      wasAway = isIOS() && state === 'background';
    });
    return () => {
      awake.remove();
      clearTimeout(timer.current);
    };
  }, [player, startAnew]);

  useEventListener(player, 'statusChange', ({ status }) => {
    onReadyChange?.(status === 'readyToPlay');
    clearTimeout(timer.current);
    if (status === 'error')
      timer.current = setTimeout(() => startAnew().catch(() => {}), STREAM_PAUSE);
  });

  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    // Otherwise it wasn't the doctor who paused it: the phone did, or the stream is loading.
    if (hasControls && AppState.currentState === 'active' && player.status === 'readyToPlay')
      isLeftPaused.current = !isPlaying;
  });

  useImperativeHandle(playerRef, () => ({
    openFullScreen: () => void view.current?.enterFullscreen(),
    startAnew: () => void startAnew().catch(() => {}),
    stop() {
      isLeftPaused.current = true;
      player.replaceAsync(null).catch(() => {});
    },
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
