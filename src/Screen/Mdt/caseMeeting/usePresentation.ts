import { useNetInfo } from '@react-native-community/netinfo';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { PrivateChannel } from '../../../platform/sockets/BroadcastClient';
import { ic_socket } from '../../../platform/sockets/ic_socket';
import type { RoomWhisper } from '../../../platform/sockets/records';
import { useSession } from '../../../session/useSession';
import { atMostEvery } from '../../../utils/atMostEvery';
import {
  type Change,
  changes,
  firstPresentation,
  isLater,
  type Presentation,
  presentationAfter,
} from './presentation';

/**
 * The name of the message by which phones exchange the presentation's state after each new
 * connection: whoever knows a later state answers with it.
 */
const STATE = 'presentation';

const DECISION = 'decision';

/** In milliseconds: whatever a member sends on and on, the phones of all others don't. */
const PAUSE = 1000;

/**
 * Keeps the slides in sync on all phones in a room, also for somebody who joins late or was cut
 * off. Shows nothing outside a room. `readCases` runs when somebody has decided on a case.
 */
export const usePresentation = (
  roomName: string | undefined,
  role: number | undefined,
  readCases: () => void,
) => {
  const { userID = 0, name } = useSession() ?? {};
  const [shown, setShown] = useState(firstPresentation);
  const latest = useRef(shown);
  const channel = useRef<PrivateChannel>(undefined);
  const [isOpen, setOpen] = useState(false);

  // "Offline" isn't always true, so the line is only renewed: if it comes back, it works.
  const { isConnected, type } = useNetInfo();
  const network = isConnected === false ? 'none' : type;
  const known = useRef(network);
  useEffect(() => {
    if (known.current !== network && known.current !== 'unknown') channel.current?.renewLine();
    known.current = network;
  }, [network]);

  const onDecision = useEffectEvent(readCases);
  useEffect(() => {
    if (!roomName) return;
    const correct = atMostEvery(PAUSE, () => channel.current?.whisper(STATE, latest.current));
    const hear = (change?: Change) => (whisper: RoomWhisper) => {
      const told = presentationAfter(latest.current, whisper, change);
      if (isLater(told, latest.current)) {
        latest.current = told;
        setShown(told);
      } else if (isLater(latest.current, told)) correct.call();
    };
    const decision = atMostEvery(PAUSE, () => onDecision());
    const listen = () => {
      const { room } = ic_socket;
      channel.current = room;
      for (const change of changes) room?.listenForWhisper(change, hear(change));
      room?.listenForWhisper(STATE, hear());
      room?.listenForWhisper(DECISION, decision.call);
      room?.followLine((isHeard) => {
        setOpen(isHeard);
        if (isHeard) room.whisper(STATE, latest.current);
      });
    };
    ic_socket
      .initMDTSocketEvent(roomName, listen)
      .catch(({ message }) => console.warn('Slides:', message));
    return () => {
      correct.end();
      decision.end();
      ic_socket.unbindEchoEvent();
      channel.current = undefined;
      latest.current = firstPresentation;
      setShown(firstPresentation);
      setOpen(false);
    };
  }, [roomName]);

  const tell = (change: Change, values: Partial<Presentation>) => {
    const { turn } = latest.current;
    latest.current = { ...latest.current, ...values, turn: turn + 1 };
    setShown(latest.current);
    channel.current?.whisper(change, { id: userID, name, role, ...latest.current });
  };

  const tellDecision = () => channel.current?.whisper(DECISION, {});

  return { shown, isInStep: isOpen, tell, tellDecision };
};
