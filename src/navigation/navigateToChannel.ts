import { navigate, navigationRef, replace } from './navigationService';

/** Opens a chat channel, in the place of another one that is in front. */
export const navigateToChannel = (channelId: string) => {
  const isInChannel = navigationRef.getCurrentRoute()?.name === 'ChannelScreen';
  if (isInChannel) replace('ChannelScreen', { channelId });
  else navigate('ChannelScreen', { channelId });
};
