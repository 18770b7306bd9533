import { translate } from '../../i18n/i18n';
import type { ChatMessage } from '../../platform/chat/records';
import { userName } from './userName';

/**
 * What stands in the place of a deleted message. Whoever leads a group deletes those of others, too:
 * nobody must think that a colleague has taken back his own warning.
 */
export const deletedText = ({ user, deleted_by }: Pick<ChatMessage, 'user' | 'deleted_by'>) =>
  deleted_by && deleted_by.id !== user?.id
    ? translate('Channel.messageDeletedBy', { name: userName(deleted_by) })
    : translate('Channel.messageDeleted');
