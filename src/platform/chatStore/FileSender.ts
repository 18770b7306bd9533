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

/** Uploads the files of messages that wait to be sent, each only once. */
export class FileSender {
  private readonly files: KeptFiles;
  /** Uploads that the composer had already begun, by the name of the copy */
  private readonly begun = new Map<string, Promise<ChatAttachment>>();
  /** Ends the upload of a copy. */
  private readonly aborts = new Map<string, () => void>();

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
    if (begun) {
      this.begun.set(copy, begun.attachment);
      this.aborts.set(copy, begun.abort);
    }
    return { copy, address: await this.files.addressOf(copy) };
  }

  /** Of a deleted message nothing more goes to the service, nor holds up the files of others. */
  async drop(message: ChatMessage) {
    await dropWaiting(this.files, message);
    for (const attachment of message.attachments ?? [])
      this.aborts.get(waitingFile(attachment)?.copy ?? '')?.();
  }

  /**
   * Uploads a message's files one after the other. After each, `onSent` gets the updated message
   * and the name of the copy that is no longer needed.
   */
  async send(
    channel: ChatChannel,
    message: ChatMessage,
    onSent: (message: ChatMessage, copy: string) => Promise<unknown>,
  ) {
    let sent = await withLocalFiles(this.files, message);
    for (const waiting of sent.attachments ?? []) {
      const file = waitingFile(waiting);
      if (!file) continue;
      const ready = (await this.takeBegun(file)) ?? (await this.upload(channel, waiting, file));
      const attachments = sent.attachments?.map((held) => (held === waiting ? ready : held));
      sent = { ...sent, attachments };
      this.aborts.delete(file.copy);
      await onSent(sent, file.copy);
    }
    return sent;
  }

  /** Gives nothing if it has failed: then the copy is uploaded. */
  private async takeBegun({ copy }: WaitingFile) {
    const begun = this.begun.get(copy);
    this.begun.delete(copy);
    return begun?.catch(() => undefined);
  }

  private async upload(
    channel: ChatChannel,
    { originalFile, ...attachment }: ChatAttachment,
    { copy, name, mimeType, isPicture }: WaitingFile,
  ): Promise<ChatAttachment> {
    const address = await this.files.addressOf(copy);
    const controller = new AbortController();
    this.aborts.set(copy, () => controller.abort());
    const { signal } = controller;
    const { file, ...others } = isPicture
      ? await channel.sendImage(address, name, mimeType, { signal })
      : await channel.sendFile(address, name, mimeType, { signal });
    return { ...withAddress(attachment, file), ...others };
  }
}
