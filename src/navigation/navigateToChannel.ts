import { navigationRef, push, replace } from './navigationService';
import type { AppParams } from './routes';

/** Opens a chat channel; one that is open already stays as it is. */
export const navigateToChannel = (channelId: string) => {
  if (!navigationRef.isReady()) return;
  const top = navigationRef.getCurrentRoute();
  if (top?.name !== 'ChannelScreen') {
    push('ChannelScreen', { channelId });
    return;
  }
  const open = top.params as AppParams['ChannelScreen'] | undefined;
  if (open?.channelId !== channelId && open?.channel?.id !== channelId)
    replace('ChannelScreen', { channelId });
};
