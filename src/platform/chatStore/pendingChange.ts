import type { ChannelState } from '../chat/ChannelState';
import type { ChatChannel } from '../chat/ChatChannel';
import { findMessage } from '../chat/findMessage';
import { findUsers } from '../chat/findUsers';
import type { ChatMessage } from '../chat/records';
import { orNothing } from './orNothing';
import type { PendingTask } from './PendingTask';
import type { StoreSession } from './StoreSession';

/** What becomes of a message by these tasks. A correction takes the place of those before it. */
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
    mentioned_users: findUsers(state, edit),
  };
};

/** Shows what had been changed when the app ended, in one channel or in all. Gives their cids. */
export const showPendingChanges = async (
  { client, reads }: StoreSession,
  only?: ChatChannel,
): Promise<string[]> => {
  const tasks = (await orNothing(reads.getPendingTasks(only?.id))) ?? [];
  // At once: later the service may have it.
  return tasks.flatMap(({ channelId, channelType, messageId }) => {
    const { cid, state } = only ?? client.channel(channelType, channelId);
    const changing = pendingChange(tasks, messageId, state);
    if (!changing) return [];
    state.changes.expect(messageId, changing);
    const held = findMessage(state, messageId);
    if (held) state.renew({ ...held, changing });
    return cid;
  });
};
