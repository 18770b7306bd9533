import type { ChatAttachment, ChatMessage } from '../../platform/chat/records';
import { endingOf } from '../../utils/files/fileTypes';
import { withEnding } from '../../utils/files/remoteFileName';
import { isLoadable } from '../../utils/isLoadable';
import { plausibleLength, plausibleSize } from '../../utils/plausible';
import { tameText } from '../../utils/tameText';
import { giphyVersionOf } from './giphyUrl';

/** What the app can't show becomes a link to there. */
export const asShown = (attachment: ChatAttachment): ChatAttachment => {
  const { image_url, thumb_url, asset_url, giphy: _, ...words } = attachment;
  const elsewhere = [image_url, asset_url, thumb_url, giphyVersionOf(attachment)?.url].find(
    (address) => address && !isLoadable(address),
  );
  if (!elsewhere) return attachment;
  const title = words.title || words.fallback;
  return { ...words, type: 'link', title, og_scrape_url: words.og_scrape_url || elsewhere };
};

const isText = (value: unknown) => typeof (value ?? '') === 'string';

/** Only a script sends anything else, which would end the conversation on the screens of all others. */
const isReadable = (attachment?: ChatAttachment) => {
  const { type, title, text, fallback, author_name, mime_type, actions = [] } = attachment ?? {};
  const { image_url, thumb_url, asset_url, title_link, og_scrape_url } = attachment ?? {};
  return (
    !!attachment &&
    [type, title, text, fallback, author_name, mime_type].every(isText) &&
    [image_url, thumb_url, asset_url, title_link, og_scrape_url].every(isText) &&
    isText(giphyVersionOf(attachment)?.url) &&
    Array.isArray(actions) &&
    actions.every((action) => action && isText(action.text) && isText(action.value))
  );
};

const tamed = ({ file_size, duration, ...words }: ChatAttachment) => {
  const tame: ChatAttachment = {
    ...words,
    file_size: plausibleSize(file_size),
    duration: plausibleLength(duration),
  };
  // A script may also send null.
  for (const field of ['title', 'text', 'fallback', 'author_name'] as const)
    tame[field] = tame[field] ? tameText(tame[field]) : undefined;
  // Other apps may name only the small picture.
  if (tame.type === 'image') tame.image_url ||= tame.asset_url || tame.thumb_url;
  // It opens by its own ending, whatever the sender calls it: a program could pass for a paper.
  if (tame.type === 'file' && tame.title)
    tame.title = withEnding(tame.title, endingOf(tame.asset_url));
  return tame;
};

/** The files and links of a message as they can be shown */
export const attachmentsOf = ({ attachments }: Pick<ChatMessage, 'attachments'>) =>
  (attachments ?? []).filter(isReadable).map(asShown).map(tamed);
