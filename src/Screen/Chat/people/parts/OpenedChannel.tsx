/*
 * Finds the channel named in the route, loads it if needed and hands it to a render function once
 * it is there. OpenedChannel only reads the id; LoadedChannel opens the channel, starts watch()
 * and chooses what to show. A conversation that has ended comes before everything else, then a
 * loaded one, then an error with a retry, and last the loading overlay. The header is shown only
 * while the children aren't.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { type ReactNode, useEffect } from 'react';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';
import { LoadFailed } from '../../../../Components/lists/LoadFailed';
import { useClient } from '../../../../chat-kit/base/ChatContext';
import { useHeard } from '../../../../chat-kit/base/useHeard';
import { ChannelEnded } from '../../../../chat-kit/channel/ChannelNotice';
import { useHasEnded } from '../../../../chat-kit/channel/useHasEnded';
import { useMessageOperations } from '../../../../chat-kit/channel/useMessageOperations';
import { useScreenshotNotice } from '../../../../chat-kit/messageInput/useScreenshotNotice';
import type { ChatChannel } from '../../../../platform/chat/ChatChannel';
import type { ChannelIdParams } from '../../conversationRoutes';

type Props = {
  /** Stands above until the conversation is there. */
  header?: ReactNode;
  children: (channel: ChatChannel) => ReactNode;
};

/** The conversation that the screen is about */
export const OpenedChannel = (props: Props) => {
  const { channelId } = useRoute<RouteProp<{ Details: ChannelIdParams }, 'Details'>>().params;
  // The key makes a new instance for another id, so an error of the former conversation isn't
  // carried over.
  return <LoadedChannel key={channelId} id={channelId} {...props} />;
};

/** The conversation below keeps its place. */
const staysInPlace = async () => {};

/**
 * A component of its own because hooks can't be called conditionally: it is mounted only while the
 * conversation is shown, and draws nothing.
 */
const ScreenshotNotice = ({ channel }: { channel: ChatChannel }) => {
  useScreenshotNotice({ channel }, useMessageOperations(channel, staysInPlace).sendMessage);
  return null;
};

const LoadedChannel = ({ id, header, children }: Props & { id: string }) => {
  const client = useClient();
  const channel = client.channel('messaging', id);
  const isLoaded = useHeard(channel, () => channel.isLoaded);
  const { mutate, error } = useMutation({ mutationFn: () => channel.watch() });
  const hasEnded = useHasEnded(channel, { error, reload: mutate });

  // What open() returns is handed to React as the cleanup, for when the channel changes or the
  // screen goes.
  useEffect(() => channel.open(), [channel]);
  useEffect(() => {
    // A channel that is already initialized isn't watched again.
    if (!channel.initialized) mutate();
  }, [channel, mutate]);

  // An error doesn't hide a conversation that is loaded, as only hasEnded is asked here.
  if (isLoaded && !hasEnded)
    return (
      <>
        <ScreenshotNotice channel={channel} />
        {children(channel)}
      </>
    );
  return (
    <>
      {header}
      {hasEnded ? <ChannelEnded /> : null}
      {error && !hasEnded ? <LoadFailed error={error} onReload={() => mutate()} /> : null}
      {error || hasEnded ? null : <LoadingOverlay />}
    </>
  );
};
