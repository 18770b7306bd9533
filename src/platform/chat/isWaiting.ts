import type { ChatMessage } from './records';

/** Whether the service has yet to learn of a message, or of what the doctor has made of it. */
export const isWaiting = ({ status, changing }: ChatMessage) => status === 'sending' || !!changing;
