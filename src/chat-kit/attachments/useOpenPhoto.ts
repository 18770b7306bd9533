import type { ChatAttachment, ChatMessage } from '../../platform/chat/records';
import { photosOf } from '../gallery/photosOf';
import { useCover } from '../overlay/cover';

/** Shows a picture or film of a message over the whole screen, among the others of that message. */
export const useOpenPhoto = (message: ChatMessage) => {
  const cover = useCover();
  return (attachment: ChatAttachment) => {
    const photos = photosOf([message]);
    const start = photos.find((photo) => photo.attachment === attachment);
    if (start) cover.setState({ gallery: { photos, start } });
  };
};
