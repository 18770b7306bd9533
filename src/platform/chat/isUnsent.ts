import type { ChatMessage } from './records';

/** Whether a message is on this phone only, on its way or given up. */
export const isUnsent = ({ status }: ChatMessage) => status === 'sending' || status === 'failed';

type Held = { messages: ChatMessage[]; threads: Record<string, ChatMessage[]> };

/** What the doctor has written in a channel and its threads and the service doesn't have */
export const unsentOf = ({ messages, threads }: Held) => {
  const unsent = [messages, ...Object.values(threads)].flat().filter(isUnsent);
  // An answer may stand in its thread and in the channel.
  return [...new Map(unsent.map((message) => [message.id, message])).values()];
};
