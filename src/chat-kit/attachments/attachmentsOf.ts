import type { ChatAttachment, ChatMessage } from '../../platform/chat/records';
import { isOwnFile } from '../../utils/isOwnFile';

/**
 * What lies anywhere else becomes a link to there, as nobody but the doctor asks foreign servers for
 * anything. Only the sender's phone has written the addresses.
 */
export const withoutForeign = (attachment: ChatAttachment): ChatAttachment => {
  const { image_url, thumb_url, asset_url, giphy, ...words } = attachment;
  const pictures = Object.values(giphy ?? {}).map(({ url }) => url);
  const foreign = [image_url, asset_url, thumb_url, ...pictures].find(
    (address) => address && !isOwnFile(address),
  );
  if (!foreign) return attachment;
  const { title = words.fallback, og_scrape_url = foreign } = words;
  return { ...words, type: 'link', title, og_scrape_url };
};

/** The files and links of a message as they can be shown */
export const attachmentsOf = ({ attachments = [] }: Pick<ChatMessage, 'attachments'>) =>
  attachments.map(withoutForeign);
