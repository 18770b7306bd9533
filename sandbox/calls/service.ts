import type { Server } from 'socket.io';
import type {
  CallState,
  ClientMessages,
  ServerMessages,
} from '../../src/platform/calls/protocol.ts';
import { isOpen, onSignOut, onTakeBack, type Session } from '../sessions.ts';
import { afterAbsence } from '../sockets/afterAbsence.ts';
import { registerDevice, removeDevice, sessionOfDevice, sessionOfToken } from './accessTokens.ts';
import { callerOf, openCall, ringCallee } from './placeCall.ts';
import { findCall, findMissedCall, type Party, type VoiceCall } from './VoiceCall.ts';

/** A device may lose its connection for this long without losing the call. */
const AWAY_TIME = 10_000;

/** None are needed between browsers on one machine. */
const iceServers: RTCIceServer[] = [];

/** Phones and browsers that call, ring and talk. */
export const callService = (io: Server) => {
  const voice = io.of('/voice') as unknown as ReturnType<
    Server<ClientMessages, ServerMessages>['of']
  >;
  const seats = new Map<string, { party: Party; call: VoiceCall; session: Session }>();

  /** A device in a call is reached by its key, over whatever connection it has. */
  const deviceParty = (key: string, accountId: number): Party => ({
    accountId,
    tell(state, callSid) {
      voice.to(key).emit('state', callSid, state);
      if (state !== 'ringing' && state !== 'connected') seats.delete(key);
    },
    hear: (signal, callSid) => voice.to(key).emit('signal', callSid, signal),
  });

  const waitFor = afterAbsence(voice.adapter.rooms, AWAY_TIME, (key) => {
    const seat = seats.get(key);
    seat?.call.leave(seat.party, 'dropped');
  });

  /** Whoever has stolen a session would answer in the doctor's name, or talk on. His own phone rings on. */
  const hangUp = (accountId: number) => {
    for (const { party, call, session } of seats.values()) {
      if (session.accountId !== accountId || isOpen(session.id)) continue;
      call.leave(party, 'dropped');
      party.tell('elsewhere', call.sid);
    }
  };
  onSignOut(hangUp);
  onTakeBack(hangUp);

  voice.on('connection', (socket) => {
    socket.on('ping', (answer) => answer());
    socket.on('register', (accessToken, deviceToken, answer) =>
      answer(registerDevice(accessToken, deviceToken)),
    );
    socket.on('unregister', (deviceToken, answer) => answer(removeDevice(deviceToken)));

    socket.on('call', (key, accessToken, { to, from }, answer) => {
      const session = sessionOfToken(accessToken);
      const isOther = !!from && from !== `BS${session?.accountId}`;
      if (!session || isOther || seats.has(key)) return answer(null);
      const party = deviceParty(key, session.accountId);
      const call = openCall(party, to);
      if (!call) return answer(null);
      socket.join(key);
      seats.set(key, { party, call, session });
      // First: a script that takes no answer would end this here, and keep the line while no phone rings.
      ringCallee(call);
      answer({ callSid: call.sid, iceServers });
    });

    socket.on('invite', (key, callSid, deviceToken, answer) => {
      const call = findCall(callSid);
      const session = sessionOfDevice(deviceToken);
      const missed = findMissedCall(callSid);
      if (missed && missed.calleeId === session?.accountId)
        return answer({ ...callerOf(missed), missedAt: missed.startedAt.toISOString() });
      if (call?.state !== 'ringing' || call.calleeId !== session?.accountId || seats.has(key))
        return answer(null);
      const party = deviceParty(key, session.accountId);
      socket.join(key);
      seats.set(key, { party, call, session });
      answer({ callSid, iceServers, ...callerOf(call) });
      call.ring(party);
    });

    socket.on('answer', (key) => {
      const seat = seats.get(key);
      seat?.call.answer(seat.party);
    });
    socket.on('end', (key, answer) => {
      const seat = seats.get(key);
      seat?.call.leave(seat.party);
      answer(true);
    });
    socket.on('signal', (key, signal) => {
      const seat = seats.get(key);
      seat?.call.relay(seat.party, signal);
    });
    socket.on('resume', (key, answer) => {
      const seat = seats.get(key);
      if (seat) socket.join(key);
      answer((seat?.call.state ?? null) as CallState | null);
    });

    socket.on('disconnecting', () => {
      for (const key of socket.rooms) if (seats.has(key)) waitFor(key);
    });
  });
};
