import { onlineManager } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { useStore } from 'zustand';
import { useIsInSight } from '../../navigation/useIsInSight';
import { useSilenceInCalls } from '../../platform/calls/useSilenceInCalls';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { showAlert } from '../../utils/showAlert';
import { nativeHandlers } from '../base/nativeHandlers';
import { changeTrack, pauseSound, player, sound, stopSound } from './sound';

/** Plays the sound of a message while its conversation is before the doctor. */
export const PlayedSound = ({ channel }: { channel: ChatChannel }) => {
  const uri = useStore(sound, (state) => state.uri);
  const isInSight = useIsInSight();
  // The next conversation has no use for it; how far it was heard is remembered.
  useEffect(() => (isInSight ? stopSound : undefined), [isInSight]);
  return uri && isInSight ? <Playing key={uri} uri={uri} channel={channel} /> : null;
};

const Playing = ({ uri, channel }: { uri: string; channel: ChatChannel }) => {
  const isPaused = useStore(sound, (state) => state.isPaused);
  const isReady = useRef(false);
  const Player = nativeHandlers.Sound?.Player;
  useSilenceInCalls(pauseSound);

  // A deleted message leaves nothing by which its sound could be stopped.
  useEffect(() => {
    const { messages, threads } = channel.state;
    const played = [messages, ...threads.values()]
      .flat()
      .find(({ attachments }) => attachments?.some(({ asset_url }) => asset_url === uri));
    const subscription = channel.on(({ message }) => {
      if (message?.type === 'deleted' && message.id === played?.id) stopSound();
    });
    return () => subscription.unsubscribe();
  }, [channel, uri]);

  const begin = (duration: number) => {
    const { position = 0 } = sound.getState().tracks[uri] ?? {};
    changeTrack(uri, { duration });
    // A player also says that it is ready after each jump.
    if (!isReady.current && position) player.current?.seek(position);
    isReady.current = true;
  };
  const end = () => {
    const { duration } = sound.getState().tracks[uri] ?? {};
    changeTrack(uri, { position: duration });
    pauseSound();
  };
  const fail = () => {
    stopSound();
    showAlert(onlineManager.isOnline() ? 'common.unknownErrorMessage' : 'utils.alertConnection');
  };
  return Player ? (
    <Player
      uri={uri}
      paused={isPaused}
      soundRef={player}
      onLoad={({ duration }) => begin(duration)}
      onProgress={({ currentTime }) => {
        if (isReady.current) changeTrack(uri, { position: currentTime });
      }}
      onEnd={end}
      onSilenced={pauseSound}
      onError={fail}
    />
  ) : null;
};
