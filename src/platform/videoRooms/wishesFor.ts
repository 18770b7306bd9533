import { isStreamViewer } from './isStreamViewer';
import type { PictureSize, Wishes } from './protocol';
import type { Peer } from './records';
import { tracksOf } from './tracksOf';

/** What somebody wants from another member: his sounds if he is heard, and the pictures on screen. */
export const wishesFor = (
  peer: Peer,
  receiver: Peer,
  shown: Readonly<Record<string, PictureSize | undefined>>,
  isHeard: boolean,
): Wishes => {
  const wishes: Wishes = {};
  if (isStreamViewer(receiver.role)) return wishes;
  for (const { trackId, type, isMuted } of tracksOf(peer)) {
    const size = type === 'audio' ? isHeard && 'full' : shown[trackId];
    if (size && !isMuted) wishes[trackId] = size;
  }
  return wishes;
};
