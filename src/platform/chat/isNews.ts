import type { ChatMessage } from './records';

/** Whether a message counts as unread and brings its channel up: no answer in a thread, no notice. */
export const isNews = ({ type, parent_id, show_in_channel }: ChatMessage) =>
  type !== 'system' && (!parent_id || !!show_in_channel);
