import { randomUUID } from 'node:crypto';
import { isStreamViewer } from '../../src/platform/videoRooms/isStreamViewer.ts';
import { mayPublish } from '../../src/platform/videoRooms/mayPublish.ts';
import type {
  Member,
  SentMessage,
  ServerMessages,
} from '../../src/platform/videoRooms/protocol.ts';
import type { Removal, Role, RoomNotes, Track } from '../../src/platform/videoRooms/records.ts';
import { now } from '../clock.ts';
import { streamOf } from './streamAddress.ts';

type Tell = <Message extends keyof ServerMessages>(
  message: Message,
  ...values: Parameters<ServerMessages[Message]>
) => void;

/** Somebody's place in a room, kept while his connection is away for a moment. */
export type Place = {
  peerID: string;
  name: string;
  metadata?: string;
  accountId?: number;
  role: Role;
  /** Proposed by a host, not yet taken */
  offer?: Role;
  tracks: Track[];
  /** How many messages there were when he came */
  firstMessage: number;
  /** Says again what hosts have asked of him in his role. */
  requests: (() => void)[];
  /** Why he is out without having left */
  removal?: Removal;
  /** Plays his part by himself. */
  isActor?: true;
  tell: Tell;
  /** Breaks his connection, which then comes back by itself. */
  cutLine(): void;
};

/** More than are written while a lost connection comes back */
const LATEST = 50;

const openRooms = new Map<string, OpenRoom>();

export const findOpenRoom = (id: string) => openRooms.get(id);

/** Opens with the first one who comes and closes behind the last. */
export const openRoom = (id: string) => openRooms.get(id) ?? new OpenRoom(id);

type Follower = (roomId: string, accountId: number) => void;
const followers = new Set<Follower>();

/** Hears which doctor comes into which room. */
export const onEntry = (follow: Follower) => followers.add(follow);

const memberOf = ({ peerID, name, metadata, accountId, role, tracks }: Place): Member => ({
  peerID,
  name,
  metadata,
  identity: accountId === undefined ? undefined : String(accountId),
  role,
  tracks,
});

export class OpenRoom {
  readonly id: string;
  places: Place[] = [];
  private readonly messages: SentMessage[] = [];
  notes: RoomNotes = {};

  constructor(id: string) {
    this.id = id;
  }

  get members() {
    return this.places.map(memberOf);
  }

  enter(newcomer: Omit<Place, 'peerID' | 'tracks' | 'firstMessage' | 'requests'>) {
    const firstMessage = this.messages.length;
    const own = { peerID: randomUUID(), tracks: [], firstMessage, requests: [] };
    const place: Place = { ...newcomer, ...own };
    openRooms.set(this.id, this);
    this.places.push(place);
    this.report(place, place);
    if (place.accountId) for (const follow of followers) follow(this.id, place.accountId);
    return place;
  }

  find(peerID: string) {
    return this.places.find((place) => place.peerID === peerID);
  }

  /** One is seen and heard from one device; the stream may be watched on others. */
  removeAccount(accountId: number) {
    for (const place of this.places)
      if (place.accountId === accountId && !isStreamViewer(place.role))
        this.remove(place, 'duplicate');
  }

  /** With a reason he is told that he is out; without one he left by himself. */
  remove(place: Place, reason?: Removal) {
    this.places = this.places.filter((other) => other !== place);
    place.removal = reason;
    if (reason) place.tell('out', reason);
    if (this.places.length === 0) openRooms.delete(this.id);
    for (const other of this.places) other.tell('gone', place.peerID);
  }

  end() {
    for (const place of this.places) this.remove(place, 'ended');
  }

  /** What he shows and says */
  publish(place: Place, tracks: Track[]) {
    place.tracks = tracks.filter((track) => mayPublish(place.role, track));
    this.report(place, place);
  }

  changeRole(place: Place, role: Role) {
    place.role = role;
    place.offer = undefined;
    place.requests = [];
    place.tracks = place.tracks.filter((track) => mayPublish(role, track));
    this.report(place);
  }

  askForRole(place: Place, hostID: string, role: Role) {
    place.offer = role;
    this.ask(place, (id) => place.tell('roleRequest', id, hostID, role));
  }

  acceptRole(place: Place) {
    const { offer } = place;
    if (offer) this.changeRole(place, offer);
    return !!offer;
  }

  askForTrack(place: Place, hostID: string, trackId: string, mute: boolean) {
    this.ask(place, (id) => place.tell('trackRequest', id, hostID, trackId, mute));
  }

  /** Everybody hears how he is now, except one who knows. */
  report(changed: Place, informed?: Place) {
    const member = memberOf(changed);
    for (const place of this.places) if (place !== informed) place.tell('member', member);
  }

  hasHeard(messageId: string) {
    return this.messages.some((sent) => sent.messageId === messageId);
  }

  say({ peerID: senderID }: Place, message: Omit<SentMessage, 'senderID' | 'time'>) {
    const sent = { ...message, senderID, time: now().getTime() };
    this.messages.push(sent);
    for (const place of this.places) if (isFor(place, sent)) place.tell('message', sent);
  }

  private ask(place: Place, say: (id: string) => void) {
    const id = randomUUID();
    place.requests.push(() => say(id));
    say(id);
  }

  /** Says again what one who has been away for a moment may have missed. */
  repeat(place: Place) {
    for (const repeat of place.requests) repeat();
    const heard = this.messages.slice(place.firstMessage).filter((sent) => isFor(place, sent));
    for (const sent of heard.slice(-LATEST)) place.tell('message', sent);
  }

  note(notes: RoomNotes) {
    this.notes = { ...this.notes, ...notes };
    for (const place of this.places) place.tell('notes', this.notesFor(place));
  }

  /** With an address of the stream that is good for him alone, and only while he is inside */
  notesFor({ peerID }: Place): RoomNotes {
    const streamUrl = this.notes.streamedSince ? streamOf(this.id, peerID) : null;
    return { ...this.notes, streamUrl };
  }
}

const isFor = ({ peerID, role }: Place, { senderID, recipient }: SentMessage) => {
  if (senderID === peerID) return false;
  if (recipient.type === 'peer') return recipient.peerID === peerID;
  return recipient.type === 'broadcast' || recipient.roles.includes(role.name);
};
