import type { StoreApi } from 'zustand/vanilla';
import type { TextKey } from '../../i18n/textKey';
import type { ChatMessage, ChatUser } from '../../platform/chat/records';
import type { Suggestions } from './findSuggestions';
import type { FileUpload, ImageUpload } from './uploadRecords';

/** What the doctor has prepared and not sent yet */
export type Draft = {
  text: string;
  /** Chosen from the suggestions; some may have been deleted from the text since. */
  mentionedUsers: ChatUser[];
  uploads: (ImageUpload | FileUpload)[];
  /** The message that it answers */
  quotedMessage?: ChatMessage;
};

export type ComposerState = Draft & {
  /** The message that is being changed, with its readable text, and what was prepared before that */
  editing?: { message: ChatMessage; text: string; setAside: Draft };
  /** When he opened the phone's camera for it, as long as that is open */
  cameraSince?: number;
  /** The doctor has written something since `takeOver`. */
  isTouched?: boolean;
  /** A reply in a thread shows in the channel, too. */
  sendThreadMessageInChannel: boolean;
  sending: boolean;
  /** This phone keeps the files of a message until there is a connection. */
  filesCanWait?: boolean;
  /** Why the last try came to nothing */
  failure?: TextKey;
  /** Where the doctor types */
  caret: number;
  /** Where he goes on after a choice */
  next?: { caret: number };
  /** For what he is about to name */
  suggestions?: Suggestions;
};

export type ComposerStore = StoreApi<ComposerState>;

export const EMPTY_DRAFT: Draft = {
  text: '',
  mentionedUsers: [],
  uploads: [],
  quotedMessage: undefined,
};

/** Whether there is something to send, and nothing that can't be. */
export const isValidMessage = ({ text, uploads, editing, filesCanWait }: ComposerState) => {
  const isStuck = ({ state }: Draft['uploads'][number]) =>
    state === 'NOT_SUPPORTED' || (state === 'UPLOAD_FAILED' && (!filesCanWait || !!editing));
  return (uploads.length > 0 || text.trim() !== '') && !uploads.some(isStuck);
};

/** The draft after a message was sent: what the doctor has typed meanwhile stays. */
export const withoutSent = (held: Draft, sent: Draft): Draft => ({
  text: held.text.startsWith(sent.text) ? held.text.slice(sent.text.length) : held.text,
  mentionedUsers: held.mentionedUsers,
  uploads: held.uploads.filter(({ id }) => !sent.uploads.some((gone) => gone.id === id)),
  quotedMessage: held.quotedMessage === sent.quotedMessage ? undefined : held.quotedMessage,
});

/** Two drafts as one, such as a stored one and what was written since. */
export const joined = (first: Draft, second: Draft): Draft => ({
  text: [first.text, second.text].filter(Boolean).join('\n'),
  mentionedUsers: [...first.mentionedUsers, ...second.mentionedUsers],
  uploads: [...first.uploads, ...second.uploads],
  quotedMessage: second.quotedMessage ?? first.quotedMessage,
});
