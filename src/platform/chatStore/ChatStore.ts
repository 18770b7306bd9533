import type { ChatChannel } from '../chat/ChatChannel';
import type { ChatClient } from '../chat/ChatClient';
import { findMessage } from '../chat/findMessage';
import { isUnsent } from '../chat/isUnsent';
import { messageToSend } from '../chat/messageToSend';
import type { ChatAppSettings, ChatMessage, MessageToSend } from '../chat/records';
import { DBSyncManager } from './DBSyncManager';
import type { Database } from './database';
import { EventFeed } from './EventFeed';
import { type BegunUpload, type FileToKeep, type KeptFiles, withLocalFiles } from './KeptFiles';
import { orNothing } from './orNothing';
import type { PendingTask } from './PendingTask';
import { PendingTasks } from './PendingTasks';
import { pendingChange, showPendingChanges } from './pendingChange';
import { addReactionToLocalState, removeReactionFromLocalState } from './reactions';
import { StoreSession } from './StoreSession';
import { type StoredPaging, showStoredMessages, showStoredReplies } from './showStored';

/** In milliseconds: at the start of the app, a question may have to wait until the file is open. */
const OPENING_TIME = 20_000;

const NOT_REFUSED = { refused: undefined, refused_text: undefined };

const taskOn = ({ id: channelId = '', type: channelType }: ChatChannel, messageId: string) => ({
  channelId,
  channelType,
  messageId,
});

/**
 * The doctor's chats as stored on the phone. It shows them without a connection, and keeps what he
 * does until the service has it.
 */
export class ChatStore {
  private readonly session: StoreSession;
  private readonly tasks: PendingTasks;
  private readonly manager: DBSyncManager;
  private readonly database: Database;
  private readonly feed: EventFeed;

  constructor(database: Database, client: ChatClient, userId: string, files: KeptFiles) {
    this.database = database;
    this.session = new StoreSession(database, client, userId, files);
    this.tasks = new PendingTasks(this.session);
    this.manager = new DBSyncManager(this.session, this.tasks);
    this.feed = new EventFeed(this.session);
  }

  /**
   * The store can be used at once; questions wait until the file is open. Resolves with whether the
   * file was damaged, so that unsent messages may be lost.
   */
  async start() {
    const isOpen = this.database.initializeDatabase(this.session.userId);
    this.feed.start();
    this.manager.init();
    const hasLost = await isOpen;
    await Promise.all([this.recallMe(), this.showUnsent()]);
    return hasLost;
  }

  stop() {
    this.session.isOver = true;
    this.feed.stop();
    this.manager.stop();
    this.tasks.stop();
  }

  // Lists

  async getOwnChannels() {
    return (await orNothing(this.session.reads.getOwnChannels(), OPENING_TIME)) ?? [];
  }

  async getAppSettings() {
    return (await orNothing(this.session.reads.getAppSettings())) ?? null;
  }

  async upsertAppSettings({ appSettings }: { appSettings: ChatAppSettings }) {
    const { userId } = this.session;
    await orNothing(this.session.write((writes) => writes.upsertAppSettings(userId, appSettings)));
  }

  getSyncStatus() {
    return this.manager.getSyncStatus();
  }

  onSyncStatusChange(listener: (isSynced: boolean) => void) {
    return this.manager.onSyncStatusChange(listener);
  }

  // A channel

  /**
   * Adds the unsent messages and changes to their channels on the screen: to one channel, or to
   * all.
   */
  async showUnsent(only?: ChatChannel) {
    const { client, reads } = this.session;
    const messages = await this.findUnsent(only?.cid).catch(() => []);
    // Synchronously after reading: later they may have been sent or deleted.
    for (const message of messages) {
      const [type = '', id] = message.cid?.split(/:(.*)/) ?? [];
      (only ?? client.channel(type, id)).state.arrive(message);
    }
    const changed = await showPendingChanges(this.session, only);
    const cids = [...new Set([...messages.flatMap(({ cid }) => cid ?? []), ...changed])];
    // Fill these channels from the store, as the service may no longer list them.
    client.hydrateActiveChannels((await orNothing(reads.getChannels(cids, 1))) ?? []);
    for (const cid of cids) client.dispatch({ type: 'channels.queried', cid });
  }

  /** Shows a channel's stored messages: the newest, or those before or after a loaded one. */
  loadMessages(channel: ChatChannel, paging: StoredPaging = {}) {
    return showStoredMessages(this.session, channel, paging);
  }

  loadReplies(channel: ChatChannel, parentId: string, limit: number) {
    return showStoredReplies(this.session, channel, parentId, limit);
  }

  /** The text that the composer has stored with `keepDraft` */
  getDraft({ cid }: Pick<ChatChannel, 'cid'>, threadId = '') {
    return orNothing(this.session.reads.getDraft(cid, threadId), OPENING_TIME);
  }

  async keepDraft({ cid }: Pick<ChatChannel, 'cid'>, threadId = '', content = '') {
    const { session } = this;
    const write = session.write((writes) => writes.putDraft(cid, threadId, content), {
      lasts: true,
    });
    const note = (isKept: boolean) => session.noteKept(`${cid} ${threadId}`, isKept);
    await orNothing(
      write.then(
        () => note(true),
        () => note(!content),
      ),
    );
  }

  /**
   * Copies a file that may have to wait for a connection. Rejects where no copy can be made. If its
   * upload has already `begun`, that one is used for the message.
   */
  keepFile(file: FileToKeep, begun?: BegunUpload) {
    return this.tasks.files.keep(file, begun);
  }

  // Everything that the doctor does is shown at once, then stored, then sent to the service.

  /**
   * Sends a message, or tries a failed one again. It is shown at once, and its `status` tells how
   * far it is. With `wasDraft`, the stored draft is deleted.
   */
  async sendMessage(channel: ChatChannel, message: ChatMessage, wasDraft = false) {
    const created_at = channel.timeForNew();
    const sending = { ...message, created_at, cid: channel.cid, status: 'sending' as const };
    this.session.tell('message.new', sending);
    try {
      await this.tasks.queueTask(
        { ...taskOn(channel, message.id), type: 'send-message', payload: [] },
        sending,
        wasDraft,
      );
    } catch {
      this.session.tell('message.updated', { ...sending, status: 'failed' });
    }
  }

  async editMessage(channel: ChatChannel, edit: MessageToSend & { id: string }) {
    const { id } = edit;
    const message = findMessage(channel.state, id);
    const task: PendingTask = {
      ...taskOn(channel, id),
      type: 'update-message',
      payload: [{ ...messageToSend(edit), id }, message?.text ?? ''],
    };
    await this.act(channel, task, message);
  }

  async deleteMessage(channel: ChatChannel, shown: ChatMessage) {
    const { cid } = channel;
    const message = findMessage(channel.state, shown.id) ?? shown;
    const { id } = message;
    const task: PendingTask = { ...taskOn(channel, id), type: 'delete-message', payload: [] };
    if (isUnsent(message)) {
      this.session.tellGone(cid, id);
      void this.tasks.files.drop(message);
      // An unsent message may have arrived although its answer was lost, so delete it at the
      // service too.
      await this.act(channel, task);
    } else await this.act(channel, task, message);
  }

  async sendReaction(
    channel: ChatChannel,
    messageId: string,
    type: string,
    options: { enforce_unique?: boolean } = {},
  ) {
    const message = findMessage(channel.state, messageId);
    const { user } = this.session.client;
    const task: PendingTask = {
      ...taskOn(channel, messageId),
      type: 'send-reaction',
      payload: [{ type }, options, message?.text ?? ''],
    };
    await this.act(
      channel,
      task,
      message && user && addReactionToLocalState(message, type, user, options.enforce_unique),
    );
  }

  async deleteReaction(channel: ChatChannel, messageId: string, type: string) {
    const message = findMessage(channel.state, messageId);
    await this.act(
      channel,
      { ...taskOn(channel, messageId), type: 'delete-reaction', payload: [type] },
      message && removeReactionFromLocalState(message, type, this.session.userId),
    );
  }

  /** Forgets a refused change: the message stays as the service has it. */
  async dropRefused({ cid }: ChatChannel, message: ChatMessage) {
    this.session.tell('message.updated', { ...message, cid, ...NOT_REFUSED });
    await orNothing(this.session.write((writes) => writes.dropRefusedTasks(message.id)));
  }

  /** Tries to send everything that is still waiting. */
  finish() {
    return this.tasks.executePendingTasks();
  }

  /** How many messages would be lost if this phone became another doctor's, refused ones included */
  async countUnsent() {
    const { client, reads } = this.session;
    const inSight = Object.values(client.activeChannels).flatMap(({ state }) => state.unsent);
    return Math.max((await orNothing(reads.countUnsent())) ?? 0, inSight.length);
  }

  /** Holds the names of texts that would be lost with the page. */
  get unkept() {
    return this.session.unkept;
  }

  /** Restores the user's private data from the store, until the service sends it. */
  private async recallMe() {
    const { client, reads } = this.session;
    const me = await orNothing(reads.getMe());
    if (!me || client.connection?.isHealthy) return;
    client.dispatch({ type: 'user.recalled', me, total_unread_count: me.total_unread_count });
  }

  private async findUnsent(cid?: string) {
    const { files, reads } = this.session;
    const messages = await reads.getUnsentMessages(cid);
    return Promise.all(
      messages.map((message) => withLocalFiles(files, message).catch(() => message)),
    );
  }

  private async act({ cid, state }: ChatChannel, task: PendingTask, message?: ChatMessage) {
    const before = findMessage(state, task.messageId);
    const changing = pendingChange([task], task.messageId, state) ?? before?.changing;
    const isReaction = task.type.endsWith('reaction');
    const seenTo = !isReaction || before?.refused?.endsWith('reaction');
    const changed = message && {
      ...message,
      ...changing,
      changing,
      cid,
      ...(seenTo && NOT_REFUSED),
    };
    if (changed) this.session.tell('message.updated', changed);
    try {
      await this.tasks.queueTask(task, changed);
    } catch (failure) {
      if (before) this.session.tell('message.updated', { ...before, cid });
      throw failure;
    }
  }
}
