import { useCallback, useEffect, useRef, useState } from 'react';
import { RoomClient } from '../platform/videoRooms/RoomClient';
import type { Peer, RoomEvent, RoomNotes } from '../platform/videoRooms/records';
import { store } from '../store/store';
import { atMostEvery } from '../utils/atMostEvery';
import type { RoomGuard } from './RoomGuard';
import { tellOfRefusal } from './tellOfRefusal';

/** Why the doctor is no longer in the room although he hasn't left it himself */
export type RoomEnd = Extract<RoomEvent, { reason: string }>['reason'];

/** What keeps the doctor out of the room; `slow` and `reconnecting` may pass by themselves. */
export type RoomTrouble = 'slow' | 'reconnecting' | RoomEnd;

/** The operations of a room. Its state (`peers`, `notes`, `trouble`) is returned beside it. */
export type RoomAccess = Pick<
  RoomClient,
  | 'media'
  | 'devices'
  | 'requests'
  | 'roles'
  | 'hearOnly'
  | 'setVolume'
  | 'setOutput'
  | 'findOutputs'
  | 'setAudioMode'
  | 'subscribe'
>;

type Options = Omit<Parameters<RoomClient['join']>[0], 'pass'> & {
  /**
   * Returns the code or token for the room, and is called for each attempt. While it is absent, the
   * room isn't entered.
   */
  findPass?: () => Promise<string | undefined>;
  /** Asks before the doctor leaves, see `RoomGuard` */
  guard: RoomGuard;
  onChange?: (change: RoomEvent) => void;
};

/** In milliseconds: without an answer for so long, the doctor is offered another try. */
const PATIENCE = 8000;

/**
 * In milliseconds: frequent changes in a full room are drawn only this often, or a slow phone would
 * fall behind.
 */
export const ROOM_PAUSE = 250;

/** Tracks change seldom, and a picture isn't sent before it has its place on the screen. */
const isFrequent = (change: RoomEvent) =>
  change.event === 'peerUpdate'
    ? !change.peer.isLocal
    : change.event === 'message' || change.event === 'cue';

const nobody: readonly Peer[] = [];
const noNotes: RoomNotes = {};

/**
 * Enters a video room and leaves it when the component unmounts. All rooms are entered through this
 * hook. `joinAgain` tries again, with the microphone and camera as the doctor left them.
 */
export const useRoom = ({ findPass, guard, onChange, ...entry }: Options) => {
  const latest = useRef({ findPass, entry, onChange });
  latest.current = { findPass, entry, onChange };
  const { isInSight, setWhereabouts } = guard;
  const choice = useRef<RoomClient['choice']>(undefined);
  const end = useRef(() => {});
  const [attempt, setAttempt] = useState(0);
  const [access, setAccess] = useState<RoomAccess>();
  const [peers, setPeers] = useState(nobody);
  const [notes, setNotes] = useState(noNotes);
  const [trouble, setTrouble] = useState<RoomTrouble>();
  const wasReady = useRef(false);
  wasReady.current = !!findPass && (isInSight || wasReady.current);
  const isReady = wasReady.current;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt goes in anew
  useEffect(() => {
    if (!isReady) return;
    let isOpen = true;
    let client: RoomClient | undefined;
    const patience = setTimeout(() => setTrouble('slow'), PATIENCE);
    setWhereabouts('entering');

    const show = () => {
      setPeers(client?.peers ?? nobody);
      setNotes(client?.notes ?? noNotes);
    };
    const showSoon = atMostEvery(ROOM_PAUSE, show);

    const follow = (change: RoomEvent) => {
      if (isFrequent(change)) showSoon.call();
      else show();
      if (change.event === 'join') setWhereabouts('inside');
      if (change.event === 'join' || 'reason' in change) clearTimeout(patience);
      if (change.event === 'join' || change.event === 'reconnected') setTrouble(undefined);
      if (change.event === 'reconnecting') setTrouble('reconnecting');
      if (change.event === 'deviceRefused') tellOfRefusal(change.type);
      if ('reason' in change) {
        setWhereabouts('outside');
        setTrouble(change.reason);
        // Else he would read that another room hears him, though it is this one.
        if (change.reason === 'duplicate') setAccess(undefined);
      }
      latest.current.onChange?.(change);
    };

    const enter = async () => {
      const pass = await latest.current.findPass?.();
      if (!isOpen) return;
      if (!pass) throw new Error('No way into the room');
      client = new RoomClient(store.getState().APIReducer.echoURL);
      client.subscribe(follow);
      client.join({ ...latest.current.entry, ...choice.current, pass });
      setAccess(client);
    };
    setPeers(nobody);
    setNotes(noNotes);
    setTrouble(undefined);
    enter().catch(() => {
      clearTimeout(patience);
      if (!isOpen) return;
      setWhereabouts('outside');
      setTrouble('refused');
      latest.current.onChange?.({ event: 'error', reason: 'refused' });
    });

    end.current = () => {
      isOpen = false;
      clearTimeout(patience);
      showSoon.end();
      choice.current = client?.choice ?? choice.current;
      client?.leave();
      setWhereabouts('outside');
    };
    return end.current;
  }, [attempt, isReady, setWhereabouts]);

  return {
    access,
    peers,
    notes,
    trouble,
    media: access?.media,
    localPeer: peers.find(({ isLocal }) => isLocal),
    /** Leaves the room for good. Call it before the screen closes. */
    leave: useCallback(() => end.current(), []),
    joinAgain: useCallback(() => setAttempt((former) => former + 1), []),
  };
};

export type Room = ReturnType<typeof useRoom>;
