import { millisecondsOf } from '../../platform/chat/messageWindow';
import type { ChatAttachment, ChatMessage, ChatUser, Time } from '../../platform/chat/records';
import { attachmentsOf } from './attachmentsOf';
import { giphyUrl } from './giphyUrl';
import { kindOf } from './kindOf';

/** A picture or film of a channel, as the gallery shows it */
export type GalleryPhoto = {
  id: string;
  attachment: ChatAttachment;
  /** Where the full picture or the film lies */
  uri: string;
  type: 'image' | 'video' | 'giphy';
  mime_type?: string;
  messageId: string;
  created_at: Time;
  user?: ChatUser;
};

const getGiphyMimeType = (url: string) =>
  ['video/mp4', 'image/webp'].find((type) => url.includes(`.${type.split('/')[1]}`)) ?? 'image/gif';

/** What of an attachment the gallery shows; nothing of files and of previews of links. */
const shownOf = (
  attachment: ChatAttachment,
): Pick<GalleryPhoto, 'type' | 'uri' | 'mime_type'> | undefined => {
  const { image_url, asset_url, mime_type } = attachment;
  const kind = kindOf(attachment);
  if (kind === 'giphy') {
    const uri = giphyUrl(attachment);
    return uri ? { type: kind, uri, mime_type: getGiphyMimeType(uri) } : undefined;
  }
  if (kind !== 'media') return undefined;
  const isFilm = attachment.type === 'video';
  const uri = isFilm ? (asset_url ?? image_url) : image_url;
  return uri ? { type: isFilm ? 'video' : 'image', uri, mime_type } : undefined;
};

/** The pictures and films of messages, in the order of the messages */
export const photosOf = (messages: ChatMessage[]): GalleryPhoto[] =>
  messages.flatMap(({ id, created_at, user, attachments }) =>
    attachmentsOf({ attachments }).flatMap((attachment, index) => {
      const shown = shownOf(attachment);
      if (!shown) return [];
      return { ...shown, id: `${id}-${index}`, attachment, messageId: id, created_at, user };
    }),
  );

/** In the order of their messages. The pages of one message stay in theirs. */
export const fromOldest = (photos: GalleryPhoto[]) =>
  [...photos].sort((a, b) => millisecondsOf(a.created_at) - millisecondsOf(b.created_at));
