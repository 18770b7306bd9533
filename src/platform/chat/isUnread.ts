import { isNews } from './isNews';
import type { ChatMessage } from './records';

/** Whether somebody hasn't read a message if he last read at this time */
export const isUnread = (message: ChatMessage, lastRead: Date, readerId?: string) =>
  new Date(message.created_at) > lastRead && message.user?.id !== readerId && isNews(message);
