import { isStreamViewer } from './isStreamViewer';
import type { PictureSize, Wishes } from './protocol';
import type { Peer } from './records';
import { tracksOf } from './tracksOf';

/** What somebody wants from another member: his sounds, and the pictures that are on screen. */
export const wishesFor = (
  peer: Peer,
  receiver: Peer,
  shown: Readonly<Record<string, PictureSize | undefined>>,
): Wishes => {
  const wishes: Wishes = {};
  if (isStreamViewer(receiver.role)) return wishes;
  for (const { trackId, type, isMuted } of tracksOf(peer)) {
    const size = type === 'audio' ? 'full' : shown[trackId];
    if (size && !isMuted) wishes[trackId] = size;
  }
  return wishes;
};
