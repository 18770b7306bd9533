import type { PeerSignal } from '../media/PeerLink';
import type { Peer, Recipient, Removal, Role, Track } from './records';

export type Entry = {
  /** A room code, or a token from the back end. */
  pass: string;
  /** Needed with a token that is good for many rooms. */
  roomName?: string;
  name: string;
  metadata?: string;
};

export type Member = Pick<Peer, 'peerID' | 'identity' | 'name' | 'metadata' | 'role'> & {
  tracks: Track[];
};

export type Seat = {
  /** Secret. The member acts by it, also after a new connection. */
  key: string;
  peerID: string;
  members: Member[];
  roles: Role[];
  iceServers: RTCIceServer[];
};

/** The pass opens nothing, or the room is over. */
export type Refusal = 'refused' | 'ended';

export type SentMessage = {
  messageId: string;
  message: string;
  /** Milliseconds */
  time: number;
  senderID: string;
  recipient: Recipient;
};

type Done = (isDone: boolean) => void;

export type ClientMessages = {
  enter(entry: Entry, answer: (answer: Seat | { refusal: Refusal }) => void): void;
  /** False when the place was given up meanwhile. */
  resume(key: string, answer: Done): void;
  signal(key: string, peerID: string, signal: PeerSignal): void;
  publish(key: string, tracks: Track[]): void;
  describe(key: string, changes: { name?: string; metadata?: string }, answer: Done): void;
  say(
    key: string,
    message: string,
    recipient: Recipient,
    answer: (messageId: string | null) => void,
  ): void;
  /** Without `isForced` the other is asked first. */
  changeRole(key: string, peerID: string, role: string, isForced: boolean, answer: Done): void;
  acceptRole(key: string, answer: Done): void;
  muteTrack(key: string, peerID: string, trackId: string, mute: boolean, answer: Done): void;
  removePeer(key: string, peerID: string, answer: Done): void;
};

export type ServerMessages = {
  /** Everybody in the room, after each change. */
  members(members: Member[]): void;
  signal(peerID: string, signal: PeerSignal): void;
  message(message: SentMessage): void;
  roleRequest(requestedBy: string, role: Role): void;
  trackRequest(requestedBy: string, trackId: string, mute: boolean): void;
  /** The last message. */
  out(reason: Removal): void;
};
