import type { ChatAttachment, ChatMessage } from '../chat/records';

export type FileToKeep = { uri: string; name: string; mimeType?: string };

/** An upload under way */
export type BegunUpload = { attachment: Promise<ChatAttachment>; abort(): void };

/** The copy is gone, so trying again is useless. */
export class FileGone extends Error {
  constructor() {
    super('The file is no longer on this phone');
  }
}

/** Copies of the doctor's files on this phone, for messages that can't be sent yet */
export type KeptFiles = {
  /** Copies the file and resolves with the copy's name. */
  keep(file: FileToKeep): Promise<string>;
  /**
   * The address of the copy, valid until the app ends. Rejects with `FileGone` if it no longer
   * exists.
   */
  addressOf(copy: string): Promise<string>;
  drop(copy: string): Promise<void>;
};

/** Stored in an attachment whose file is still only on this phone */
export type WaitingFile = Omit<FileToKeep, 'uri'> & { copy: string; isPicture: boolean };

export const waitingFile = ({ originalFile }: ChatAttachment) =>
  originalFile as WaitingFile | undefined;

export const withAddress = (attachment: ChatAttachment, address: string) => ({
  ...attachment,
  ...(attachment.type === 'image' ? { image_url: address } : { asset_url: address }),
});

/** Fills in the present addresses of the copies, which change with each start of the app. */
export const withLocalFiles = async (files: KeptFiles, message: ChatMessage) => {
  if (!message.attachments?.some(waitingFile)) return message;
  const attachments = message.attachments.map(async (attachment) => {
    const file = waitingFile(attachment);
    return file ? withAddress(attachment, await files.addressOf(file.copy)) : attachment;
  });
  return { ...message, attachments: await Promise.all(attachments) };
};

export const dropWaiting = async (files: KeptFiles, { attachments = [] }: ChatMessage) => {
  for (const attachment of attachments) {
    const file = waitingFile(attachment);
    if (file) await files.drop(file.copy).catch(() => {});
  }
};
