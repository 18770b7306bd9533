import { type AppParams, navigate, navigationRef, replace } from './navigationService';

/** Opens a chat channel, in the place of another one that is in front. */
export const navigateToChannel = (channelId: string) => {
  const front = navigationRef.getCurrentRoute();
  if (front?.name !== 'ChannelScreen') {
    navigate('ChannelScreen', { channelId });
    return;
  }
  const shown = front.params as AppParams['ChannelScreen'];
  // The doctor may be reading older messages there.
  if ((shown.channelId ?? shown.channel?.id) !== channelId) replace('ChannelScreen', { channelId });
};
