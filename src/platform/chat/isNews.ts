import type { ChatMessage } from './records';

/**
 * Whether a message counts as unread: not for replies that are only in a thread, nor for system
 * notices.
 */
export const isNews = ({ type, parent_id, show_in_channel }: ChatMessage) =>
  type !== 'system' && (!parent_id || !!show_in_channel);
