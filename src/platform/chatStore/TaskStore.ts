import { logFailure } from '../../utils/logFailure';
import { serverClock } from '../../utils/serverClock';
import { withTimeout } from '../../utils/withTimeout';
import { findMessage } from '../chat/findMessage';
import type { OwnPart } from '../chat/OwnChanges';
import type { ChatMessage } from '../chat/records';
import type { Outcome } from './carryOut';
import { waitingFile } from './KeptFiles';
import { orNothing } from './orNothing';
import { idOf, type PendingTask, type WaitingTask } from './PendingTask';
import { pendingChange, refusalOf } from './pendingChange';
import { SeenChanges } from './SeenChanges';
import type { StoreSession } from './StoreSession';

/**
 * In milliseconds: the longest wait for the store. In a browser another tab owns the file, and may
 * be asleep.
 */
const PATIENCE = 2000;

const byTime = (a: WaitingTask, b: WaitingTask) => a.createdAt.localeCompare(b.createdAt);

/** The same as `HAS_FILES` */
const hasFiles = ({ type }: Pick<PendingTask, 'type'>, message?: ChatMessage) =>
  Number(type === 'send-message' && !!message?.attachments?.some(waitingFile));

type Done = { task: WaitingTask; outcome: Outcome; isNoted: boolean };

const taskOf = ({ task }: Done) => task;

/**
 * The doctor's tasks, in the order in which he did them. They are stored on the phone, each in one
 * write with the message that it changes. What the store hasn't taken, because it is full, slow or
 * with a tab that sleeps, stands in the same queue from memory.
 */
export class TaskStore {
  /** The store hasn't answered when it was last asked: more may wait there. */
  isSilent = false;
  private readonly session: StoreSession;
  /** Not stored, or not yet */
  private fresh: WaitingTask[] = [];
  /** Carried out, though the store hasn't noted it yet */
  private readonly done = new Map<string, Done>();
  private readonly changes = new SeenChanges();

  constructor(session: StoreSession) {
    this.session = session;
  }

  /**
   * Resolves with whether the task is stored; with nothing while that takes too long. With
   * `wasDraft`, the stored draft is deleted as well, or the text might be sent twice.
   */
  add(task: PendingTask, message?: ChatMessage, wasDraft = false) {
    // A new message has its place in the conversation, whatever the phone's clock says.
    const time = task.type === 'send-message' ? message?.created_at : undefined;
    const createdAt = new Date(time ?? serverClock.now()).toISOString();
    // A deleted message needs none of its other tasks, above all not to be sent.
    if (task.type === 'delete-message') this.drop({ messageId: task.messageId });
    return this.store({ ...task, message, createdAt, hasFiles: hasFiles(task, message) }, wasDraft);
  }

  /** Gives up a task that neither the phone nor the service has taken, or all on a message. */
  drop({ messageId, type }: { messageId: string; type?: PendingTask['type'] }) {
    const isOther = (task: PendingTask) =>
      task.messageId !== messageId || (!!type && task.type !== type);
    this.fresh = this.fresh.filter(isOther);
    this.changes.forget(messageId, type);
  }

  /** Another tab may have carried out what waited on this message: only the store knows. */
  hearOtherTab(messageId: string) {
    this.changes.forget(messageId);
  }

  /** What waits in a channel, or in all of them; as far as that is known while `isSilent`. */
  async getWaiting(channelId?: string): Promise<WaitingTask[]> {
    const seen = this.inSight().map(idOf);
    const answer = await this.getStored(channelId);
    const isWanted = (task: WaitingTask) => !channelId || task.channelId === channelId;
    const known = [...(answer ?? []), ...this.fresh, ...[...this.done.values()].map(taskOf)];
    const isKnown = ({ messageId }: WaitingTask) =>
      known.some((task) => task.type === 'send-message' && task.messageId === messageId);
    const others = this.inSight().filter((task) => isWanted(task) && !isKnown(task));
    // The browser may have emptied the store while the app was open. It needn't know of later ones.
    if (answer) for (const task of others) if (seen.includes(idOf(task))) void this.store(task);
    const fresh = this.fresh.filter(isWanted);
    const all = answer ? [...answer, ...fresh] : [...others, ...fresh];
    return fresh.length > 0 ? all.sort(byTime) : all;
  }

  /** The new message of a task; as the doctor sees it, if the browser has emptied the store since. */
  async messageOf(task: WaitingTask) {
    const { messageId, message } = task;
    if (message) return message;
    const stored = await withTimeout(PATIENCE, this.session.reads.getMessage(messageId));
    return stored ?? findMessage(this.session.channelOf(task).state, messageId);
  }

  /** One of the files has been uploaded. */
  async renew(task: WaitingTask, message: ChatMessage) {
    const fresh = this.fresh.find((one) => idOf(one) === idOf(task));
    if (fresh) Object.assign(fresh, { message, hasFiles: hasFiles(task, message) });
    const isStored = this.session.write((writes) => writes.updateMessage(message));
    await withTimeout(PATIENCE, isStored).catch((failure) => {
      if (!fresh) throw failure;
    });
  }

  /**
   * Deletes a task that has been carried out, or keeps it as refused. Returns the outcome as the
   * doctor is to see it.
   */
  async settle(task: WaitingTask, outcome: Outcome): Promise<Outcome> {
    this.leave(task);
    this.changes.forget(task.messageId, task.type);
    this.session.noteKept(task.messageId, true);
    for (const [id, { isNoted }] of this.done) if (isNoted) this.done.delete(id);
    this.done.set(idOf(task), { task, outcome, isNoted: false });
    // With those that the store couldn't note before
    const all = [...this.done.values()];
    const isNoted = this.session
      .write((writes) => {
        for (const { task, outcome } of all) {
          const { message, late } = outcome;
          if (message?.refused && !late) writes.refusePendingTask(task);
          else writes.deletePendingTask(task);
          if (message) writes.updateMessage(message);
          else writes.deleteMessage(task.messageId);
          if (late) writes.upsertMessages([late]);
        }
      })
      .then(() => {
        for (const one of all) one.isNoted = true;
      });
    const [ownPart] = await Promise.all([this.ownPartOf(task), orNothing(isNoted, PATIENCE)]);
    const { message, late } = outcome;
    return { message: message && { ...message, ...ownPart }, late };
  }

  private store(task: WaitingTask, wasDraft = false) {
    const { type, messageId, message, createdAt } = task;
    const { cid } = this.session.channelOf(task);
    this.fresh.push(task);
    const isStored = this.session.write(
      (writes) => {
        if (type === 'delete-message') writes.dropPendingTasks(messageId);
        writes.addPendingTask(task, new Date(createdAt));
        if (wasDraft) writes.putDraft(cid, message?.parent_id ?? '', '');
        if (type === 'send-message' && message) writes.upsertMessages([message]);
        else if (message) writes.updateMessage(message);
        else if (type === 'delete-message') writes.deleteMessage(messageId);
      },
      { lasts: true },
    );
    const end = isStored.then(
      () => {
        this.session.noteKept(messageId, true);
        // Unless it has been carried out meanwhile
        if (this.fresh.includes(task)) this.changes.add(task);
        this.leave(task);
        return true;
      },
      (failure: Error) => {
        logFailure('The chat store', failure);
        // It may have arrived meanwhile.
        this.session.noteKept(messageId, !this.fresh.includes(task));
        return false;
      },
    );
    return orNothing(end, PATIENCE);
  }

  /** Without those that are carried out already; nothing if the store doesn't answer */
  private async getStored(channelId?: string) {
    const findLost = this.changes.ask(channelId);
    const answer = await orNothing(this.session.reads.getQueue(channelId), PATIENCE);
    this.isSilent = !answer;
    if (!answer) return undefined;
    const fresh = new Set(this.fresh.map(idOf));
    const tasks = answer.tasks.filter(
      (task) => !this.done.has(idOf(task)) && !fresh.has(idOf(task)),
    );
    for (const task of findLost({ ...answer, tasks })) {
      const message = findMessage(this.session.channelOf(task).state, task.messageId);
      void this.store({ ...task, message });
    }
    return tasks;
  }

  /** The messages that the doctor sees waiting */
  private inSight(): WaitingTask[] {
    return Object.values(this.session.client.activeChannels).flatMap(({ id, type, state }) =>
      state.unsent
        .filter(({ status }) => status === 'sending')
        .map((message) => ({
          type: 'send-message',
          payload: [],
          channelId: id ?? '',
          channelType: type,
          messageId: message.id,
          message,
          createdAt: new Date(message.created_at).toISOString(),
          hasFiles: hasFiles({ type: 'send-message' }, message),
        })),
    );
  }

  private leave(task: WaitingTask) {
    this.fresh = this.fresh.filter((one) => idOf(one) !== idOf(task));
  }

  /** The message's remaining changes that aren't sent yet, and those that were refused */
  private async ownPartOf(task: WaitingTask): Promise<OwnPart> {
    const { channelId, messageId } = task;
    const [stored = [], refused = []] = await Promise.all([
      this.getStored(channelId),
      orNothing(this.session.reads.getRefusedTasks(channelId), PATIENCE),
    ]);
    const { state } = this.session.channelOf(task);
    const changing = pendingChange([...stored, ...this.fresh], messageId, state);
    return { refused: undefined, changing, ...refusalOf(refused, messageId) };
  }
}
