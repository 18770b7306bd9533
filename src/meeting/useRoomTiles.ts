import { useCallback, useEffect, useRef, useState } from 'react';
import { RoomClient } from '../platform/videoRooms/RoomClient';
import type { Peer, RoomEvent } from '../platform/videoRooms/records';
import { store } from '../store/store';
import { meetingNodes } from './peerTrackNodes';
import { tellOfRefusal } from './tellOfRefusal';

/** What stands between the doctor and the room; only `reconnecting` passes by itself. */
export type RoomTrouble = 'reconnecting' | Extract<RoomEvent, { reason: string }>['reason'];

type Entry = Parameters<RoomClient['join']>[0];

/**
 * Holds a room as long as its screen is open, and turns what happens there into tiles. Joins once there
 * is an entry, and anew with another pass. Who comes back has microphone and camera as he left them.
 */
export const useRoomTiles = (
  entry?: Entry,
  onChange?: (change: RoomEvent, room: RoomClient) => void,
) => {
  const latest = useRef({ entry, onChange });
  latest.current = { entry, onChange };
  const pass = entry?.pass;
  const hmsInstanceRef = useRef<RoomClient>(undefined);
  const [peers, setPeers] = useState<readonly Peer[]>([]);
  const [loading, setLoading] = useState(true);
  const [trouble, setTrouble] = useState<RoomTrouble>();

  const leaveRoom = useCallback(() => {
    hmsInstanceRef.current?.leave();
    hmsInstanceRef.current = undefined;
  }, []);

  const joinRoom = useCallback(() => {
    const choice = hmsInstanceRef.current?.choice;
    leaveRoom();
    setPeers([]);
    setTrouble(undefined);
    setLoading(true);
    if (!pass || !latest.current.entry) return;

    const room = new RoomClient(store.getState().APIReducer.echoURL);
    hmsInstanceRef.current = room;
    room.subscribe((change) => {
      setPeers(room.peers);
      if (change.event === 'join' || change.event === 'error') setLoading(false);
      if (change.event === 'reconnecting') setTrouble('reconnecting');
      if (change.event === 'reconnected') setTrouble(undefined);
      if ('reason' in change) setTrouble(change.reason);
      if (change.event === 'deviceRefused') tellOfRefusal(change.type);
      latest.current.onChange?.(change, room);
    });
    room.join({ ...latest.current.entry, ...choice });
  }, [pass, leaveRoom]);

  useEffect(() => {
    joinRoom();
    return leaveRoom;
  }, [joinRoom, leaveRoom]);

  return {
    localPeer: peers.find(({ isLocal }) => isLocal),
    peerTrackNodes: meetingNodes(peers),
    ...{ peers, loading, trouble },
    ...{ leaveRoom, joinRoom, hmsInstanceRef },
  };
};
