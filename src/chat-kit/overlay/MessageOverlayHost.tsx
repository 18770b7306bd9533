/*
 * Renders the overlay while the `messageOverlay` store holds an open message, and nothing
 * otherwise. Its code comes through a dynamic import; closing `FailedOpening` empties the store
 * again.
 */
import { useStore } from 'zustand';
import { FailedOpening } from '../../Components/frame/FailedOpening';
import { lazyPart } from '../../Components/frame/lazyPart';
import { closeMessage, messageOverlay } from './openMessage';

export const MessageOverlay = lazyPart(
  () => import('./MessageOverlay'),
  ({ error }) => <FailedOpening error={error} onClose={closeMessage} />,
);

/** Shows the message that `openMessage` opens. */
export const MessageOverlayHost = () => {
  const open = useStore(messageOverlay, (state) => state.open);
  return open ? <MessageOverlay {...open} /> : null;
};
