import type { ChannelState } from './ChannelState';

/** A loaded message, wherever in the channel it stands */
export const findMessage = ({ messages, threads }: ChannelState, messageId: string) =>
  [messages, ...Object.values(threads)].flat().find(({ id }) => id === messageId);
