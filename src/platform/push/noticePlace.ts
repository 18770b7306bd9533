import type { NoticeFields } from './records';

type Notice = Pick<NoticeFields, 'id' | 'title' | 'message' | 'playSound'>;

/**
 * A notice takes the place of another one with the same. Silent ones tell of chats, where the last counts.
 * The others may have one title for all patients, such as an alarming value.
 */
export const noticePlace = ({ id, title, message, playSound }: Notice) =>
  id?.toString() ?? (playSound ? `${title}\n${message}` : title);
