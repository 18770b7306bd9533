/*
 * Joins a video room when the screen opens, mirrors the room's events into React state, and leaves
 * when the screen closes. The effect subscribes first, then fetches a token, asks for the devices
 * and joins. Each event refreshes the peers, and one that carries a `reason` ends the room through
 * `onEnd`.
 */
import { useEffect, useRef, useState } from 'react';
import { backEnd } from '../../api/backEnd';
import { RoomClient } from '../../platform/videoRooms/RoomClient';
import type { Peer, RoomEvent } from '../../platform/videoRooms/records';
import { currentSession } from '../../session/currentSession';
import { store } from '../../store/store';
import { askForDevices } from './askForDevices';
import { participantsOf } from './records';

export type RoomState = 'disconnected' | 'connecting' | 'connected';
export type RoomEnd = Extract<RoomEvent, { reason: string }>['reason'];

type Options = {
  roomName: string;
  isAudioEnabled: boolean;
  isVideoEnabled: boolean;
  /** The room is over without the doctor having left; `wasInside` is false when he never got in. */
  onEnd(reason: RoomEnd, wasInside: boolean): void;
};

/** Holds the room of a consultation as long as its screen is open. It is joined only once. */
export const useConsultRoom = (options: Options) => {
  // The initialiser function runs on the first render alone, so later renders keep the same client
  // and the effect doesn't start again.
  const [room] = useState(() => new RoomClient(store.getState().APIReducer.echoURL));
  const [roomState, setRoomState] = useState<RoomState>('disconnected');
  const [isReconnecting, setReconnecting] = useState(false);
  const [peers, setPeers] = useState<readonly Peer[]>([]);
  // The effect reads the options through this ref, so `onEnd` is the one of the latest render
  // without being a dependency that would rejoin the room.
  const latest = useRef(options);
  latest.current = options;

  useEffect(() => {
    // Read once, at the start: a later change of these flags doesn't reach the room from here.
    const { roomName, isAudioEnabled, isVideoEnabled } = latest.current;
    let isOpen = true;
    let wasInside = false;
    const end = (reason: RoomEnd) => {
      setRoomState('disconnected');
      if (isOpen) latest.current.onEnd(reason, wasInside);
    };
    const join = async () => {
      const { token } = await backEnd().getTwilioConferenceToken({});
      await askForDevices();
      // The screen may have closed during either wait; joining now would come after `leave` and
      // keep the doctor in the room.
      if (!isOpen) return;
      setRoomState('connecting');
      room.join({
        pass: token,
        roomName,
        name: currentSession()?.name ?? '',
        isAudioMuted: !isAudioEnabled,
        isVideoMuted: !isVideoEnabled,
      });
    };

    room.subscribe((change) => {
      setPeers(room.peers);
      if (change.event === 'join') {
        wasInside = true;
        setRoomState('connected');
      }
      if (change.event === 'reconnecting') setReconnecting(true);
      if (change.event === 'reconnected') setReconnecting(false);
      if ('reason' in change) end(change.reason);
    });
    // A failed token request or device question ends the same way as a refusal by the room, with
    // `wasInside` still false.
    join().catch(() => end('refused'));
    return () => {
      // Set before `leave`, so that an end caused by leaving isn't reported to `onEnd`.
      isOpen = false;
      room.leave();
    };
  }, [room]);

  const localPeer = peers.find(({ isLocal }) => isLocal);
  return { room, roomState, isReconnecting, localPeer, participants: participantsOf(peers) };
};
