import type { ChannelState } from '../chat/ChannelState';
import type { ChatChannel } from '../chat/ChatChannel';
import { findMessage } from '../chat/findMessage';
import { mentionedUsers } from '../chat/mentionedUsers';
import type { OwnPart } from '../chat/OwnChanges';
import type { ChatMessage } from '../chat/records';
import { orNothing } from './orNothing';
import type { PendingTask } from './PendingTask';
import type { StoreSession } from './StoreSession';

/** How these tasks will change a message. Only the last edit counts. */
export const pendingChange = (
  tasks: PendingTask[],
  id: string,
  state: ChannelState,
): Partial<ChatMessage> | undefined => {
  const task = tasks.findLast(
    ({ messageId, type }) =>
      messageId === id && (type === 'update-message' || type === 'delete-message'),
  );
  if (task?.type === 'delete-message') return { type: 'deleted', deleted_at: new Date() };
  if (task?.type !== 'update-message') return undefined;
  const [edit] = task.payload;
  return {
    text: edit.text,
    attachments: edit.attachments,
    mentioned_users: mentionedUsers(state, edit),
  };
};

/**
 * Which change of a message the service has refused. A refused text comes first, since it was
 * typed.
 */
export const refusalOf = (refused: PendingTask[], id: string): OwnPart => {
  const tasks = refused.filter(({ messageId }) => messageId === id);
  const task = tasks.find(({ type }) => type === 'update-message') ?? tasks.at(-1);
  if (!task || task.type === 'send-message') return {};
  if (task.type !== 'update-message') return { refused: task.type, refused_text: undefined };
  const [{ text, parent_id }] = task.payload;
  return { refused: task.type, refused_text: text, ...(parent_id && { parent_id }) };
};

/**
 * After a restart, shows the changes that weren't sent or were refused, in one channel or in all.
 * Returns the cids of the channels.
 */
export const showPendingChanges = async (
  { client, reads }: StoreSession,
  only?: ChatChannel,
): Promise<string[]> => {
  const [tasks = [], refused = []] = await Promise.all([
    orNothing(reads.getPendingTasks(only?.id)),
    orNothing(reads.getRefusedTasks(only?.id)),
  ]);
  // Synchronously after reading: later the service may already have the change.
  return [...tasks, ...refused].flatMap(({ channelId, channelType, messageId }) => {
    const { cid, state } = only ?? client.channel(channelType, channelId);
    const changing = pendingChange(tasks, messageId, state);
    const part = { changing, ...refusalOf(refused, messageId) };
    if (!part.changing && !part.refused) return [];
    state.changes.expect(messageId, part);
    const held = findMessage(state, messageId);
    if (held) state.renew({ ...held, ...part });
    return cid;
  });
};
