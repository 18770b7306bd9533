import type { ChatAttachment, ChatMessage } from '../../platform/chat/records';
import { useCover } from './cover';
import { photosOf } from './photosOf';

/** Shows a picture or film of a message over the whole screen, among the others of that message. */
export const useOpenPhoto = (message: ChatMessage) => {
  const cover = useCover();
  return (attachment: ChatAttachment) => {
    const photos = photosOf([message]);
    const start = photos.find((photo) => photo.attachment === attachment);
    if (start) cover.setState({ gallery: { photos, start } });
  };
};
