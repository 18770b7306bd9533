import type { ChatChannel } from '../chat/ChatChannel';
import type { ChatAttachment, ChatMessage } from '../chat/records';
import {
  type BegunUpload,
  dropWaiting,
  type FileToKeep,
  type KeptFiles,
  type WaitingFile,
  waitingFile,
  withAddress,
  withLocalFiles,
} from './KeptFiles';
import { unlessRefused } from './unlessRefused';

/** Uploads the files of messages that wait to be sent, each only once. */
export class FileSender {
  private readonly files: KeptFiles;
  /** By the name of the copy. The composer may have begun them. */
  private readonly uploads = new Map<string, BegunUpload>();

  constructor(files: KeptFiles) {
    this.files = files;
  }

  /**
   * Copies a file. If the composer has already `begun` its upload, that one is used, and the copy
   * only if it fails.
   */
  async keep(file: FileToKeep, begun?: BegunUpload) {
    begun?.attachment.catch(() => {});
    const copy = await this.files.keep(file);
    if (begun) this.uploads.set(copy, begun);
    return { copy, address: await this.files.addressOf(copy) };
  }

  /** Of a deleted message nothing more goes to the service, nor holds up the files of others. */
  async drop(message: ChatMessage) {
    await dropWaiting(this.files, message);
    for (const attachment of message.attachments ?? [])
      this.uploads.get(waitingFile(attachment)?.copy ?? '')?.abort();
  }

  /**
   * Uploads a message's files one after the other. After each, `onSent` gets the updated message
   * and the name of the copy that is no longer needed. Resolves with the message, which has failed
   * if a file was refused.
   */
  async send(
    channel: ChatChannel,
    message: ChatMessage,
    onSent: (message: ChatMessage, copy: string) => Promise<unknown>,
  ): Promise<ChatMessage> {
    const local = await unlessRefused(withLocalFiles(this.files, message));
    if (!local) return { ...message, status: 'failed' };
    let sent = local;
    for (const waiting of local.attachments ?? []) {
      const file = waitingFile(waiting);
      if (!file) continue;
      const begun = await this.uploads.get(file.copy)?.attachment.catch(() => undefined);
      const ready = begun ?? (await unlessRefused(this.upload(channel, waiting, file)));
      if (!ready) return { ...sent, status: 'failed' };
      const attachments = sent.attachments?.map((held) => (held === waiting ? ready : held));
      sent = { ...sent, attachments };
      await onSent(sent, file.copy);
      this.uploads.delete(file.copy);
    }
    return sent;
  }

  private upload(channel: ChatChannel, waiting: ChatAttachment, file: WaitingFile) {
    const controller = new AbortController();
    const attachment = this.store(channel, waiting, file, controller.signal);
    this.uploads.set(file.copy, { attachment, abort: () => controller.abort() });
    return attachment;
  }

  private async store(
    channel: ChatChannel,
    { originalFile, ...attachment }: ChatAttachment,
    { copy, name, mimeType, isPicture }: WaitingFile,
    signal: AbortSignal,
  ): Promise<ChatAttachment> {
    const address = await this.files.addressOf(copy);
    const { file, ...others } = isPicture
      ? await channel.sendImage(address, name, mimeType, { signal })
      : await channel.sendFile(address, name, mimeType, { signal });
    return { ...withAddress(attachment, file), ...others };
  }
}
