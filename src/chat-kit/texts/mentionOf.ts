import type { ChatUser } from '../../platform/chat/records';

/** How a text names somebody */
export const mentionOf = ({ id, name }: ChatUser) => `@${name?.trim() || id}`;
