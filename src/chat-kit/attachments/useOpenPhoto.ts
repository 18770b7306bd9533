import type { ChatAttachment, ChatMessage } from '../../platform/chat/records';
import { isSame } from '../../utils/isSame';
import { useChannelContext } from '../channel/ChannelContext';
import { useCover } from './cover';
import { photosOf } from './photosOf';

/** Shows a picture or film of a message over the whole screen, among the others of that message. */
export const useOpenPhoto = (message: ChatMessage) => {
  const cover = useCover();
  const { channel } = useChannelContext();
  return (attachment: ChatAttachment) => {
    const photos = photosOf([message]);
    const start = photos.find((photo) => isSame(photo.attachment, attachment));
    if (start) cover.setState({ gallery: { channel, photos, start } });
  };
};
