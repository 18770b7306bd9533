import type { ChatMessage } from './records';

/** Whether a message is on this phone only, on its way or given up. */
export const isUnsent = ({ status }: ChatMessage) => status === 'sending' || status === 'failed';
