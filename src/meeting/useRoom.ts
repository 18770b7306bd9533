import { useCallback, useEffect, useRef, useState } from 'react';
import { RoomClient } from '../platform/videoRooms/RoomClient';
import type { Peer, RoomEvent, RoomNotes } from '../platform/videoRooms/records';
import { store } from '../store/store';
import { atMostEvery } from '../utils/atMostEvery';
import type { RoomGuard } from './RoomGuard';
import { tellOfRefusal } from './tellOfRefusal';

/** Why the doctor is out without having left */
export type RoomEnd = Extract<RoomEvent, { reason: string }>['reason'];

/** What stands between the doctor and the room; `slow` and `reconnecting` pass by themselves. */
export type RoomTrouble = 'slow' | 'reconnecting' | RoomEnd;

/** What can be done in a room. Who is there, and what happens, comes as values beside it. */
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
  /** Asked with every try; without it, the doctor isn't ready to go in yet. */
  findPass?: () => Promise<string | undefined>;
  /** How the doctor is kept from leaving unawares */
  guard: RoomGuard;
  onChange?: (change: RoomEvent) => void;
};

/** Milliseconds until the doctor may try once more while the first try still has no answer */
const PATIENCE = 8000;

/** Milliseconds: in a full hall something happens all the time, and a slow phone falls behind. */
export const ROOM_PAUSE = 250;

const isFrequent = (change: RoomEvent) =>
  'peer' in change ? !change.peer.isLocal : change.event === 'message' || change.event === 'cue';

const nobody: readonly Peer[] = [];
const noNotes: RoomNotes = {};

/**
 * Holds a room as long as its screen is open: the only way into one. Who comes back has microphone and
 * camera as he left them.
 */
export const useRoom = ({ findPass, guard, onChange, ...entry }: Options) => {
  const latest = useRef({ findPass, entry, onChange });
  latest.current = { findPass, entry, onChange };
  const { isInSight, turn } = guard;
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
    turn('entering');

    const show = () => {
      setPeers(client?.peers ?? nobody);
      setNotes(client?.notes ?? noNotes);
    };
    const showSoon = atMostEvery(ROOM_PAUSE, show);

    const follow = (change: RoomEvent) => {
      if (isFrequent(change)) showSoon.call();
      else show();
      if (change.event === 'join') turn('inside');
      if (change.event === 'join' || 'reason' in change) clearTimeout(patience);
      if (change.event === 'join' || change.event === 'reconnected') setTrouble(undefined);
      if (change.event === 'reconnecting') setTrouble('reconnecting');
      if (change.event === 'deviceRefused') tellOfRefusal(change.type);
      if ('reason' in change) {
        turn('outside');
        setTrouble(change.reason);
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
      turn('outside');
      setTrouble('refused');
      latest.current.onChange?.({ event: 'error', reason: 'refused' });
    });

    end.current = () => {
      isOpen = false;
      clearTimeout(patience);
      showSoon.end();
      choice.current = client?.choice ?? choice.current;
      client?.leave();
      turn('outside');
    };
    return end.current;
  }, [attempt, isReady, turn]);

  return {
    access,
    peers,
    notes,
    trouble,
    media: access?.media,
    localPeer: peers.find(({ isLocal }) => isLocal),
    /** For good, before the screen closes */
    leave: useCallback(() => end.current(), []),
    joinAgain: useCallback(() => setAttempt((former) => former + 1), []),
  };
};

export type Room = ReturnType<typeof useRoom>;
