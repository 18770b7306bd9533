import type { ChatChannel } from '../chat/ChatChannel';
import type { ChatMessage } from '../chat/records';
import { lateCorrection } from './lateCorrection';
import type { PendingTask } from './PendingTask';
import { refusalOf } from './pendingChange';
import type { StoreSession } from './StoreSession';
import { unlessRefused } from './unlessRefused';

/** The message as it is after a task, or nothing if it is gone, and a text that came too late */
export type Outcome = { message?: ChatMessage; late?: ChatMessage };

const request = async (
  { client }: StoreSession,
  channel: ChatChannel,
  task: PendingTask,
  message?: ChatMessage,
): Promise<{ message?: ChatMessage }> => {
  const { messageId } = task;
  if (task.type === 'update-message') return client.updateMessage(task.payload[0]);
  if (task.type === 'delete-message') return client.deleteMessage(messageId);
  if (task.type === 'send-reaction') {
    const [reaction, options] = task.payload;
    return channel.sendReaction(messageId, reaction, options);
  }
  if (task.type === 'delete-reaction') return channel.deleteReaction(messageId, ...task.payload);
  return message ? channel.sendMessage(message) : {};
};

/**
 * Whether the refused task had in fact been done. If the first answer was lost, the service refuses
 * the second try.
 */
const isDone = (task: PendingTask, { text, type, own_reactions = [] }: ChatMessage) => {
  const has = (name: string) => own_reactions.some((reaction) => reaction.type === name);
  // Reacting to a deleted message counts as done.
  if (task.type === 'send-reaction') return type === 'deleted' || has(task.payload[0].type);
  if (task.type === 'delete-reaction') return !has(task.payload[0]);
  if (task.type === 'update-message') return text === task.payload[0].text;
  return task.type === 'delete-message' && type === 'deleted';
};

/** A refused message has failed. After a refused change the message is as the service has it. */
const afterRefusal = async (channel: ChatChannel, task: PendingTask, message?: ChatMessage) => {
  if (task.type === 'send-message') return message && { ...message, status: 'failed' as const };
  const found = await unlessRefused(channel.getMessages([task.messageId]));
  const [truth] = found?.messages ?? [];
  return truth && { ...truth, ...(!isDone(task, truth) && refusalOf([task], task.messageId)) };
};

/**
 * Has the service carry out a task; for a new message, that comes along. Rejects if the task is to
 * be tried again.
 */
export const carryOut = async (
  session: StoreSession,
  task: PendingTask,
  newMessage?: ChatMessage,
): Promise<Outcome> => {
  const channel = session.channelOf(task);
  const answer = await unlessRefused(request(session, channel, task, newMessage));
  // A proxy has answered in the service's place.
  if (answer !== undefined && !answer?.message) throw new Error('An answer without the message');
  const result = answer?.message ?? (await afterRefusal(channel, task, newMessage));
  const message = result && { ...result, cid: channel.cid };
  return { message, late: lateCorrection(task, message, channel, session.client.user) };
};

/**
 * Doesn't send a message that has waited too long: the doctor decides whether it still holds. It may have
 * arrived, with only the answer lost.
 */
export const holdMessage = async (
  session: StoreSession,
  task: PendingTask,
  message: ChatMessage,
): Promise<Outcome> => {
  const channel = session.channelOf(task);
  const found = await unlessRefused(channel.getMessages([task.messageId]));
  const [arrived] = found?.messages ?? [];
  return { message: { ...(arrived ?? { ...message, status: 'failed' }), cid: channel.cid } };
};

/** What a message may say for a change to go out late; his own text, if only the answer to that was lost */
const textsFor = (task: PendingTask) => {
  if (task.type === 'update-message') return [task.payload[0].text, task.payload[1]];
  return task.type === 'send-reaction' ? [task.payload[2]] : undefined;
};

/**
 * A correction or reaction that has waited for a connection goes out only if the message still says what
 * the doctor had before him: his "2500" must not undo a later "stop". Else he is told, as if the service
 * had refused it.
 */
export const carryOutLate = async (session: StoreSession, task: PendingTask): Promise<Outcome> => {
  const { messageId } = task;
  const channel = session.channelOf(task);
  const texts = textsFor(task);
  const found = texts && (await unlessRefused(channel.getMessages([messageId])));
  const message = found?.messages[0];
  const isOther = message?.type === 'regular' && !texts?.includes(message.text ?? '');
  if (!isOther) return carryOut(session, task);
  return { message: { ...message, ...refusalOf([task], messageId), cid: channel.cid } };
};
