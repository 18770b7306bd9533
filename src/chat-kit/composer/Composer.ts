import { createStore } from 'zustand/vanilla';
import type { TextKey } from '../../i18n/textKey';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type {
  ChatAttachment,
  ChatMessage,
  ChatRequestError,
  MessageToSend,
} from '../../platform/chat/records';
import type { BegunUpload, FileToKeep } from '../../platform/chatStore/KeptFiles';
import { asEdited } from '../../platform/encryption/editedText';
import { namedIn } from '../texts/mentions';
import { addressOf, uploadOf, waitingAttachment } from './attachments';
import {
  type ComposerState,
  type Draft,
  EMPTY_DRAFT,
  isValidMessage,
  joined,
  withoutSent,
} from './composerState';
import { fileToSend } from './fileToSend';
import { Uploads } from './Uploads';

/** What a composer needs from its conversation */
export type ComposerHost = {
  /** Resolves with nothing while the doctor has no keys for this channel. */
  encrypt(text: string): Promise<string | undefined>;
  /** Hands the message over to the conversation; the draft is deleted. */
  sendMessage(message: MessageToSend): void;
  /**
   * Copies a file that isn't uploaded yet, so that the message can wait for a connection. If its
   * upload has already `begun`, that one is used.
   */
  keepFile?(file: FileToKeep, begun?: BegunUpload): Promise<{ copy: string; address: string }>;
  /** Resolves once the service has the change. */
  editMessage(message: MessageToSend & { id: string }): Promise<unknown>;
};

/** Attachments and mentions of a message */
const contentOf = ({ text, mentionedUsers, uploads }: Draft) => {
  const attachments = [
    ...uploads.filter(({ kind }) => kind === 'image'),
    ...uploads.filter(({ kind }) => kind === 'file'),
  ].flatMap(({ attachment }) => attachment ?? []);
  const named = namedIn(text, mentionedUsers).map(({ id }) => id);
  return { attachments, mentioned_users: [...new Set(named)] };
};

/**
 * The message being written in a channel or one of its threads. It lives on when the screen closes.
 */
export class Composer {
  readonly store = createStore<ComposerState>(() => ({
    ...EMPTY_DRAFT,
    sendThreadMessageInChannel: false,
    sending: false,
    caret: 0,
  }));
  readonly uploads: Uploads;
  private readonly channel: ChatChannel;
  private readonly parentId?: string;

  constructor(channel: ChatChannel, parentId?: string) {
    this.channel = channel;
    this.parentId = parentId;
    this.uploads = new Uploads(this.store, channel);
  }

  /** Sets the message that the next one answers, or clears it. */
  quote(quotedMessage?: ChatMessage) {
    this.stopEditing();
    this.store.setState({ quotedMessage });
  }

  /** Begins editing a message; `text` is its decrypted text. The current draft is set aside. */
  edit(message: ChatMessage, text: string) {
    this.stopEditing();
    const { text: typed, mentionedUsers, uploads, quotedMessage } = this.store.getState();
    this.store.setState({
      ...EMPTY_DRAFT,
      text,
      mentionedUsers: message.mentioned_users ?? [],
      uploads: (message.attachments ?? []).map(uploadOf),
      editing: { message, text, setAside: { text: typed, mentionedUsers, uploads, quotedMessage } },
      failure: undefined,
    });
  }

  /** Ends editing and restores the draft. */
  stopEditing() {
    const { editing, uploads } = this.store.getState();
    if (!editing) return;
    for (const { id } of uploads) this.uploads.remove(id);
    this.store.setState({ ...editing.setAside, editing: undefined, failure: undefined });
    this.uploads.resume();
  }

  /**
   * Removes a text and its attachments from the draft because they were sent from another browser
   * tab.
   */
  leave(sent: string, attachments: ChatAttachment[] = []) {
    const isHeld = ({ attachment }: Draft['uploads'][number]) =>
      !attachments.some((gone) => addressOf(gone) === addressOf(attachment));
    this.changeDraft((draft) =>
      draft.text === sent
        ? { ...draft, text: '', quotedMessage: undefined, uploads: draft.uploads.filter(isHeld) }
        : draft,
    );
  }

  /**
   * Sends the message. The text leaves the field only once the conversation has taken it over. A
   * second tap does nothing.
   */
  async send(host: ComposerHost) {
    const { store } = this;
    const asked = store.getState();
    if (asked.sending || !isValidMessage(asked)) return;
    store.setState({ sending: true, failure: undefined });
    try {
      const failure = await this.begin();
      if (failure) return store.setState({ failure });
      if (asked.editing || !host.keepFile) await this.uploads.settle();
      const { editing, uploads } = store.getState();
      // Whoever has left a correction while its files were on their way doesn't want it any more.
      if (editing !== asked.editing) return;
      const ids = asked.uploads.map(({ id }) => id);
      const sent = { ...asked, uploads: uploads.filter(({ id }) => ids.includes(id)) };
      if (isValidMessage(sent)) store.setState({ failure: await this.deliver(sent, host) });
    } finally {
      store.setState({ sending: false });
    }
  }

  /** What the doctor has written to others goes to these people instead. */
  takeOver(other?: Composer) {
    const { isTouched, text = '', uploads = [] } = other?.store.getState() ?? {};
    if (isTouched)
      this.store.setState((held) => joined(held, { text, uploads, mentionedUsers: [] }));
    if (isTouched) other?.store.setState(EMPTY_DRAFT);
    this.store.setState({ isTouched });
    return isTouched;
  }

  /** The first message makes the conversation: nobody hears of it before. */
  private async begin(): Promise<TextKey | undefined> {
    if (this.channel.id) return undefined;
    try {
      await this.channel.query({});
      this.uploads.resume();
      return undefined;
    } catch (failure) {
      return (failure as ChatRequestError).response ? 'Channel.notSent' : 'utils.alertConnection';
    }
  }

  /** Resolves with the reason if it fails. */
  private async deliver(sent: ComposerState, host: ComposerHost): Promise<TextKey | undefined> {
    let text: string | undefined;
    try {
      text = await host.encrypt(sent.editing ? asEdited(sent.text) : sent.text);
    } catch {
      return 'Channel.cannotStart';
    }
    if (text === undefined) return 'Channel.awaitsKeys';
    if (text.length > (this.channel.getConfig()?.max_message_length ?? Number.POSITIVE_INFINITY))
      return 'Channel.textTooLong';
    const wanted = this.withoutRemoved(sent);
    if (!isValidMessage(wanted)) return undefined;
    try {
      await (sent.editing ? this.change(text, wanted, host) : this.write(text, wanted, host));
    } catch {
      return 'common.unknownErrorMessage';
    }
    return undefined;
  }

  /**
   * Drops attachments that the doctor has removed since he pressed "send", for example a photo of
   * the wrong patient.
   */
  private withoutRemoved(sent: ComposerState): ComposerState {
    const { editing, uploads } = this.store.getState();
    const isSetAside = editing !== sent.editing;
    if (isSetAside && sent.editing) return sent;
    const held = (isSetAside ? editing?.setAside.uploads : uploads) ?? [];
    const isHeld = ({ id }: Draft['uploads'][number]) => held.some((upload) => upload.id === id);
    return { ...sent, uploads: sent.uploads.filter(isHeld) };
  }

  private async change(text: string, sent: ComposerState, host: ComposerHost) {
    if (!sent.editing) return;
    await host.editMessage({ ...sent.editing.message, ...contentOf(sent), text });
    const { editing, text: typed, uploads } = this.store.getState();
    // Whoever has begun the same correction anew has made it with this one.
    if (editing?.message.id !== sent.editing.message.id) return;
    const isUnchanged =
      typed === sent.text &&
      uploads.length === sent.uploads.length &&
      uploads.every(
        ({ attachment }, index) =>
          addressOf(attachment) === addressOf(sent.uploads[index]?.attachment),
      );
    // What he has changed since he pressed "send" is another correction.
    if (isUnchanged) this.stopEditing();
    else this.store.setState({ editing: { ...editing, text: sent.text } });
  }

  private async write(text: string, sent: ComposerState, host: ComposerHost) {
    const kept = await Promise.all(sent.uploads.map((upload) => this.keep(upload, host)));
    const wanted = this.withoutRemoved({ ...sent, uploads: kept });
    if (!isValidMessage(wanted)) return;
    host.sendMessage({
      ...contentOf(wanted),
      text,
      parent_id: this.parentId,
      quoted_message_id: sent.quotedMessage?.id,
      show_in_channel: sent.sendThreadMessageInChannel || undefined,
    });
    for (const { id } of kept) this.uploads.handOver(id);
    this.changeDraft((draft) => withoutSent(draft, sent));
  }

  /** The draft may have been set aside for a correction. */
  private changeDraft(change: (draft: Draft) => Draft) {
    this.store.setState(({ editing, ...held }) =>
      editing ? { editing: { ...editing, setAside: change(editing.setAside) } } : change(held),
    );
  }

  private async keep(asked: Draft['uploads'][number], { keepFile }: ComposerHost) {
    // The upload may have finished while the text was being encrypted.
    const upload = this.store.getState().uploads.find(({ id }) => id === asked.id) ?? asked;
    if (upload.attachment || !keepFile) return upload;
    const begun = this.uploads.underWay(upload.id);
    const file = await fileToSend(upload);
    try {
      const kept = await keepFile(file, begun);
      return { ...upload, attachment: waitingAttachment({ ...upload, file }, kept) };
    } catch (failure) {
      if (!begun) throw failure;
      // Without room for a copy the message has to wait here.
      return { ...upload, attachment: await begun.attachment };
    }
  }
}
