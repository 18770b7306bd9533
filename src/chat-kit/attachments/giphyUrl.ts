import type { ChatAttachment } from '../../platform/chat/records';

/** The size in which moving pictures are shown */
const GIPHY_VERSION = 'fixed_height';

export const giphyVersionOf = ({ type, giphy }: ChatAttachment) =>
  type === 'giphy' ? giphy?.[GIPHY_VERSION] : undefined;

export const giphyUrl = (attachment: ChatAttachment) =>
  giphyVersionOf(attachment)?.url ?? attachment.image_url ?? attachment.thumb_url;
