import type { ChatUser } from '../../platform/chat/records';
import { kitText } from './kitText';

/** A message outlasts its writer. */
export const userName = (user?: ChatUser) => user?.name || user?.id || kitText('Unknown User');
