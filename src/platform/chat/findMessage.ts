import type { ChannelState } from './ChannelState';

/** A loaded message, wherever in the channel it stands */
export const findMessage = ({ messages, threads }: ChannelState, messageId: string) =>
  [messages, ...threads.values()].flat().find(({ id }) => id === messageId);
