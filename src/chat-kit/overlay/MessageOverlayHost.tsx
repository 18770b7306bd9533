import { useStore } from 'zustand';
import { messageOverlay } from './openedMessage';

/** Shows the message that `openMessage` opens. */
export const MessageOverlayHost = () => {
  const { open, View } = useStore(messageOverlay);
  return open && View ? <View {...open} /> : null;
};
