import type { ChatChannel } from '../chat/ChatChannel';
import type { ChatAttachment, ChatMessage } from '../chat/records';
import {
  type FileToKeep,
  type KeptFiles,
  type WaitingFile,
  waitingFile,
  withAddress,
  withLocalFiles,
} from './KeptFiles';

/** Brings the files of waiting messages to the service, none of them twice. */
export class FileSender {
  private readonly files: KeptFiles;
  /** Uploads that were under way when their message was sent, by the name of the copy */
  private readonly begun = new Map<string, Promise<ChatAttachment>>();

  constructor(files: KeptFiles) {
    this.files = files;
  }

  /** Copies a file. An upload that has `begun` serves the message; the copy is for when it fails. */
  async keep(file: FileToKeep, begun?: Promise<ChatAttachment>) {
    begun?.catch(() => {});
    const copy = await this.files.keep(file);
    if (begun) this.begun.set(copy, begun);
    return { copy, address: await this.files.addressOf(copy) };
  }

  /** One after the other. `onSent` is told the message as it is after each, and which copy has served. */
  async send(
    channel: ChatChannel,
    message: ChatMessage,
    onSent: (message: ChatMessage, copy: string) => Promise<unknown>,
  ) {
    let sent = await withLocalFiles(this.files, message);
    for (const waiting of sent.attachments ?? []) {
      const file = waitingFile(waiting);
      if (!file) continue;
      const ready = await (this.takeBegun(file) ?? this.upload(channel, waiting, file));
      const attachments = sent.attachments?.map((held) => (held === waiting ? ready : held));
      sent = { ...sent, attachments };
      await onSent(sent, file.copy);
    }
    return sent;
  }

  /** It is good for one try. */
  private takeBegun({ copy }: WaitingFile) {
    const begun = this.begun.get(copy);
    this.begun.delete(copy);
    return begun;
  }

  private async upload(
    channel: ChatChannel,
    { originalFile, ...attachment }: ChatAttachment,
    { copy, name, mimeType, isPicture }: WaitingFile,
  ): Promise<ChatAttachment> {
    const address = await this.files.addressOf(copy);
    const { file, ...others } = isPicture
      ? await channel.sendImage(address, name, mimeType)
      : await channel.sendFile(address, name, mimeType);
    return { ...withAddress(attachment, file), ...others };
  }
}
