import type { PeerSignal } from '../media/PeerLink';
import type {
  Peer,
  Recipient,
  RecordingOptions,
  Removal,
  Role,
  RoomNotes,
  StreamOptions,
  Track,
  TrackKind,
} from './records';

export type Entry = {
  /** A room code, or a token from the back end. */
  pass: string;
  /** Needed with a token that is good for many rooms. */
  roomName?: string;
  name: string;
  metadata?: string;
};

/** How large a picture is shown. */
export type PictureSize = 'small' | 'medium' | 'full';

/** The tracks that a member wants to receive. Sound has no size, so it is `full`. */
export type Wishes = Record<string, PictureSize>;

/** From one member to another */
export type RoomSignal = PeerSignal | { wishes: Wishes };

export type Member = Pick<Peer, 'peerID' | 'identity' | 'name' | 'metadata' | 'role'> & {
  tracks: Track[];
};

export type Seat = {
  /** A secret key that identifies the member, also after a reconnection */
  key: string;
  peerID: string;
  members: Member[];
  roles: Role[];
  notes: RoomNotes;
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
  ping(answer: () => void): void;
  /**
   * Ends the account's stay on any other device, also on one that has died. Viewers of the stream may
   * have several.
   */
  enter(entry: Entry, answer: (answer: Seat | { refusal: Refusal }) => void): void;
  /** False when the place is gone; one who was put out meanwhile gets `out` before. */
  resume(key: string, answer: Done): void;
  signal(key: string, peerID: string, signal: RoomSignal): void;
  publish(key: string, tracks: Track[]): void;
  describe(key: string, changes: { name?: string; metadata?: string }, answer: Done): void;
  say(
    key: string,
    message: string,
    recipient: Recipient,
    /** A message that is sent again with the same id is ignored. */
    messageId: string | null,
    answer: (messageId: string | null) => void,
  ): void;
  /** Without `isForced` the other is asked first. */
  changeRole(key: string, peerID: string, role: string, isForced: boolean, answer: Done): void;
  changeRoles(key: string, roles: string[], role: string, answer: Done): void;
  acceptRole(key: string, answer: Done): void;
  muteTrack(key: string, peerID: string, trackId: string, mute: boolean, answer: Done): void;
  muteRole(key: string, role: string, type: TrackKind, mute: boolean, answer: Done): void;
  note(key: string, name: keyof RoomNotes, value: string | null, answer: Done): void;
  removePeer(key: string, peerID: string, answer: Done): void;
  endRoom(key: string, answer: Done): void;
  /** Without options, as the room's service is set up */
  startStream(key: string, options: StreamOptions | null, answer: Done): void;
  endStream(key: string, answer: Done): void;
  startRecording(key: string, options: RecordingOptions, answer: Done): void;
  endRecording(key: string, answer: Done): void;
};

export type ServerMessages = {
  /** Everybody in the room, for one who was away. */
  members(members: Member[]): void;
  /** Somebody came, or something about him changed. */
  member(member: Member): void;
  gone(peerID: string): void;
  notes(notes: RoomNotes): void;
  signal(peerID: string, signal: RoomSignal): void;
  /** After a reconnection the latest ones come again, since some may have been lost. */
  message(message: SentMessage): void;
  /** Comes to viewers with the stream: JSON of whoever made it. */
  cue(payload: string): void;
  /** Like messages, what a host asks comes again after a reconnection, with the same id. */
  roleRequest(id: string, requestedBy: string, role: Role): void;
  trackRequest(id: string, requestedBy: string, trackId: string, mute: boolean): void;
  /** The last message. */
  out(reason: Removal): void;
};
