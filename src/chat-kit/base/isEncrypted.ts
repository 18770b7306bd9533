import type { ChatMessage } from '../../platform/chat/records';

/** The service's own messages can be read by everybody. */
export const isEncrypted = ({ type, text }: ChatMessage) => type !== 'system' && !!text;
