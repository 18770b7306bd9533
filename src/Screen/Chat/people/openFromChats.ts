import { navigate } from '../../../navigation/navigationService';

/** Opens a conversation; the way back leads to the list of all. */
export const openFromChats = (channelId?: string) => {
  navigate('ChatStack');
  navigate('ChannelScreen', { channelId });
};
