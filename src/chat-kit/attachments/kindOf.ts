import type { ChatAttachment } from '../../platform/chat/records';
import { isAudioPackageAvailable, isVideoPackageAvailable } from '../base/nativeHandlers';

/** How a message shows an attachment. `media` are its pictures and films, which stand together. */
export const kindOf = ({ type, og_scrape_url, title_link }: ChatAttachment) => {
  if (type === 'giphy' || type === 'imgur') return 'giphy';
  if (og_scrape_url || title_link) return 'card';
  if (type === 'image') return 'media';
  if (type === 'video') return isVideoPackageAvailable() ? 'media' : 'file';
  if (type === 'audio') return isAudioPackageAvailable() ? 'audio' : 'file';
  return type === 'file' ? 'file' : 'card';
};
