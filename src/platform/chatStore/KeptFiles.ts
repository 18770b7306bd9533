import type { ChatChannel } from '../chat/ChatChannel';
import type { ChatAttachment, ChatMessage } from '../chat/records';

export type FileToKeep = { uri: string; name: string; mimeType?: string };

/** There is nothing left to send: another try can't do better. */
export class FileGone extends Error {
  constructor() {
    super('The file is no longer on this phone');
  }
}

/** Copies of the doctor's files on this phone, for messages that can't be sent yet */
export type KeptFiles = {
  /** Gives the copy's name. */
  keep(file: FileToKeep): Promise<string>;
  /** Where the copy is found until the app ends. Fails with `FileGone` when it isn't any more. */
  addressOf(copy: string): Promise<string>;
  drop(copy: string): Promise<void>;
};

/** What an attachment says of its file while that is only on this phone */
export type WaitingFile = Omit<FileToKeep, 'uri'> & { copy: string; isPicture: boolean };

const waitingFile = ({ originalFile }: ChatAttachment) => originalFile as WaitingFile | undefined;

const withAddress = (attachment: ChatAttachment, address: string) => ({
  ...attachment,
  ...(attachment.type === 'image' ? { image_url: address } : { asset_url: address }),
});

/** The message with other attachments in the place of those whose file is only on this phone. */
const mapWaiting = async (
  message: ChatMessage,
  change: (attachment: ChatAttachment, file: WaitingFile) => Promise<ChatAttachment>,
) => {
  if (!message.attachments?.some(waitingFile)) return message;
  const attachments = [];
  for (const attachment of message.attachments) {
    const file = waitingFile(attachment);
    attachments.push(file ? await change(attachment, file) : attachment);
  }
  return { ...message, attachments };
};

/** After a restart the copies lie at other addresses. */
export const withLocalFiles = (files: KeptFiles, message: ChatMessage) =>
  mapWaiting(message, async (attachment, { copy }) =>
    withAddress(attachment, await files.addressOf(copy)),
  );

/** Sends the files ahead of their message. */
export const uploadWaiting = (files: KeptFiles, channel: ChatChannel, message: ChatMessage) =>
  mapWaiting(message, async ({ originalFile, ...attachment }, file) => {
    const { copy, name, mimeType, isPicture } = file;
    const address = await files.addressOf(copy);
    const { file: url, ...others } = isPicture
      ? await channel.sendImage(address, name, mimeType)
      : await channel.sendFile(address, name, mimeType);
    return { ...withAddress(attachment, url), ...others };
  });

export const dropWaiting = async (files: KeptFiles, { attachments = [] }: ChatMessage) => {
  for (const attachment of attachments) {
    const file = waitingFile(attachment);
    if (file) await files.drop(file.copy).catch(() => {});
  }
};
