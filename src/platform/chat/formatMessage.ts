import { textOf } from '../../utils/textOf';
import type { ChatMessage, Time } from './records';

const asDate = (time?: Time) => (typeof time === 'string' && time ? new Date(time) : time);

/** A message as `channel.state` holds it: with dates, and received unless it says otherwise. */
export const formatMessage = (raw: ChatMessage): ChatMessage => ({
  ...raw,
  text: textOf(raw.text),
  status: raw.status ?? 'received',
  created_at: asDate(raw.created_at) || new Date(),
  ...(raw.updated_at && { updated_at: asDate(raw.updated_at) }),
  ...(raw.deleted_at && { deleted_at: asDate(raw.deleted_at) }),
});
