/*
 * Compares two states of a room, matched by `peerID`, and returns the difference as a flat list of
 * events. Peers that are gone come first, then the changes of those present, in the order of
 * `after`. A peer that is the same object in both lists is skipped without a look inside, so
 * whoever builds the states must make a new object for a changed peer: one altered in place gives
 * no events.
 */
import type { Peer, RoomEvent, Track } from './records';
import { tracksOf } from './tracksOf';

const has = (tracks: Track[], { trackId }: Track) =>
  tracks.some((track) => track.trackId === trackId);

/**
 * What happened between two states of a room. A change of role comes between the tracks that it
 * takes and those that it brings.
 */
export const roomChanges = (before: readonly Peer[], after: readonly Peer[]): RoomEvent[] => {
  // A full hall changes many times a second.
  const former = new Map(before.map((peer) => [peer.peerID, peer]));
  const present = new Set(after.map(({ peerID }) => peerID));
  // Somebody who left gives one event with his last known state, and none for his tracks.
  const left = before.filter(({ peerID }) => !present.has(peerID));
  return [
    ...left.map((peer): RoomEvent => ({ event: 'peerUpdate', type: 'left', peer })),
    ...after.flatMap((peer) => {
      const known = former.get(peer.peerID);
      return known === peer ? [] : changesOf(peer, known);
    }),
  ];
};

const changesOf = (peer: Peer, known?: Peer): RoomEvent[] => {
  const oldTracks = known ? tracksOf(known) : [];
  const newTracks = tracksOf(peer);
  const removed = oldTracks.filter((track) => !has(newTracks, track));
  const added = newTracks.filter((track) => !has(oldTracks, track));
  // Only a track that was there before can be switched. A new one that is already muted gives
  // 'added' alone, and its `isMuted` tells the rest.
  const switched = newTracks.filter((track) =>
    oldTracks.some(
      ({ trackId, isMuted }) => trackId === track.trackId && isMuted !== track.isMuted,
    ),
  );
  const ofPeer = (type: PeerUpdate['type']): RoomEvent => ({ event: 'peerUpdate', type, peer });
  const ofTrack = (track: Track, type: TrackUpdate['type']): RoomEvent => ({
    event: 'trackUpdate',
    type,
    peer,
    track,
  });
  // Our own peer gives no 'joined' when it first appears, yet its tracks are still told as
  // 'added'.
  return [
    ...(known || peer.isLocal ? [] : [ofPeer('joined')]),
    ...removed.map((track) => ofTrack(track, 'removed')),
    ...(known && known.role.name !== peer.role.name ? [ofPeer('roleChanged')] : []),
    ...(known && known.name !== peer.name ? [ofPeer('nameChanged')] : []),
    ...(known && known.metadata !== peer.metadata ? [ofPeer('metadataChanged')] : []),
    ...(known && known.isAway !== peer.isAway ? [ofPeer('lineChanged')] : []),
    ...added.map((track) => ofTrack(track, 'added')),
    ...switched.map((track) => ofTrack(track, track.isMuted ? 'muted' : 'unmuted')),
  ];
};

type PeerUpdate = Extract<RoomEvent, { event: 'peerUpdate' }>;
type TrackUpdate = Extract<RoomEvent, { event: 'trackUpdate' }>;
