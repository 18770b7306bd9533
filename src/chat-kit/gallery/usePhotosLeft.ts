import { useEffect, useLayoutEffect, useState } from 'react';
import { translate } from '../../i18n/i18n';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { tell } from '../../utils/tell';
import { type GalleryPhoto, photosOf } from '../attachments/photosOf';

/** Without what the service adds anew each time. A photo of this phone gets another one when it is sent. */
const placeOf = ({ uri }: GalleryPhoto) => (uri.startsWith('http') ? uri.split('?')[0] : undefined);

const isLeftBy = (message: ChatMessage) => (photo: GalleryPhoto) => {
  if (photo.messageId !== message.id) return true;
  if (message.type === 'deleted') return false;
  const place = placeOf(photo);
  return !place || photosOf([message]).some((other) => placeOf(other) === place);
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
  const [left, setLeft] = useState(photos);
  useEffect(() => {
    const subscription = channel.on(({ message }) => {
      if (message) setLeft((held) => held.filter(isLeftBy(message)));
    });
    return () => subscription.unsubscribe();
  }, [channel]);

  const isGone = !left.some(({ id }) => id === shownId);
  // Before another photo shows in its place.
  // biome-ignore lint/correctness/useExhaustiveDependencies: he is told once
  useLayoutEffect(() => {
    if (!isGone) return;
    onGone();
    tell(translate('Channel.photoGone'));
  }, [isGone]);
  return left;
};
