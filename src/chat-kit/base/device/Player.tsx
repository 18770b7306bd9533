/*
 * Plays sounds and films through one hook, which turns props into settings of the expo-video
 * player and the player's events into calls of the props' handlers. The two components differ in
 * what they show: a sound gets a view without size.
 */
import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle } from 'react';
import { logFailure } from '../../../utils/logFailure';
import { plausibleLength } from '../../../utils/plausible';
import type { PlayerProps, PlayerRef, SoundProps, VideoProps } from '../nativeHandlers';
import { useAppStateListener } from '../useAppStateListener';

type Props = PlayerProps & { playerRef?: React.Ref<PlayerRef>; repeat?: boolean };

const usePlayer = ({
  uri,
  paused = false,
  repeat = false,
  playerRef,
  onBuffer,
  onEnd,
  onError,
  onLoad,
  onProgress,
  onSilenced,
}: Props) => {
  // Without an interval the player sends no timeUpdate events, and onProgress would stay silent.
  const player = useVideoPlayer(uri, (created) => {
    created.timeUpdateEventInterval = 0.25;
  });

  useEffect(() => {
    player.loop = repeat;
  }, [player, repeat]);
  // The player is a dependency because another uri brings another player, which must be started or
  // paused as well.
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);
  // `paused` is what the screen wants, `playing` what really happens; if they disagree on return,
  // the phone has stopped it.
  useAppStateListener(() => {
    if (!paused && !player.playing) onSilenced?.();
  });
  useImperativeHandle(playerRef, () => ({
    seek: (seconds) => {
      player.currentTime = seconds;
    },
  }));

  useEventListener(player, 'playToEnd', () => onEnd?.());
  useEventListener(player, 'timeUpdate', ({ currentTime }) =>
    onProgress?.({ currentTime, seekableDuration: player.duration }),
  );
  useEventListener(player, 'statusChange', ({ status, error }) => {
    // Any status other than 'loading' ends the buffering, an error included.
    onBuffer?.({ isBuffering: status === 'loading' });
    // A length that isn't plausible is passed on as 0.
    if (status === 'readyToPlay') onLoad?.({ duration: plausibleLength(player.duration) ?? 0 });
    if (!error) return;
    logFailure('Playing failed', error);
    onError?.();
  });
  return player;
};

/** A browser plays only what is in the page. */
export const SoundPlayer = ({ soundRef, ...sound }: SoundProps) => (
  <VideoView
    player={usePlayer({ ...sound, playerRef: soundRef })}
    nativeControls={false}
    style={{ height: 0, width: 0 }}
  />
);

export const VideoPlayer = ({ videoRef, resizeMode = 'contain', ...video }: VideoProps) => (
  <VideoView
    player={usePlayer({ ...video, playerRef: videoRef })}
    contentFit={resizeMode}
    nativeControls={false}
    style={video.style}
  />
);
