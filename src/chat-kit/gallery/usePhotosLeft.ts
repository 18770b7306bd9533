import { useEffect, useState } from 'react';
import { translate } from '../../i18n/i18n';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { tell } from '../../utils/tell';
import { type GalleryPhoto, photosOf } from '../attachments/photosOf';

/** Without what the service adds anew each time. A photo of this phone gets another one when it is sent. */
const placeOf = ({ uri }: GalleryPhoto) => (uri.startsWith('http') ? uri.split('?')[0] : undefined);

const isStillIn = (message: ChatMessage | undefined, photo: GalleryPhoto) => {
  if (message?.type === 'deleted') return false;
  const place = placeOf(photo);
  return !message || !place || photosOf([message]).some((other) => placeOf(other) === place);
};

/**
 * The photos that their senders haven't taken back since. One of the wrong patient doesn't stay before
 * the doctor who looks at it: `onGone` closes it, and he is told why.
 */
export const usePhotosLeft = (
  channel: ChatChannel,
  photos: GalleryPhoto[],
  shownId: string,
  onGone: () => void,
) => {
  const [changed, setChanged] = useState<{ [id in string]?: ChatMessage }>({});
  useEffect(() => {
    const subscription = channel.on(({ message }) => {
      if (message) setChanged((held) => ({ ...held, [message.id]: message }));
    });
    return () => subscription.unsubscribe();
  }, [channel]);

  const shown = photos.find(({ id }) => id === shownId);
  const message = changed[shown?.messageId ?? ''];
  const isGone = !!shown && !isStillIn(message, shown);
  // biome-ignore lint/correctness/useExhaustiveDependencies: he is told once
  useEffect(() => {
    if (!isGone) return;
    onGone();
    tell(translate('Channel.photoGone'));
  }, [isGone]);

  return photos.filter((photo) => photo === shown || isStillIn(changed[photo.messageId], photo));
};
