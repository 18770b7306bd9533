import { useUnchanged } from '../base/useUnchanged';
import { ChannelListMessenger } from './ChannelListMessenger';
import { type ChannelListOptions, ChannelsContext } from './ChannelsContext';

/** The doctor's channels, live */
export const ChannelList = (options: ChannelListOptions) => (
  <ChannelsContext value={useUnchanged(options)}>
    <ChannelListMessenger />
  </ChannelsContext>
);
