import { randomUUID } from 'node:crypto';
import { isStreamViewer } from '../../src/platform/videoRooms/isStreamViewer.ts';
import type { Member, ServerMessages } from '../../src/platform/videoRooms/protocol.ts';
import type { Removal, Role, RoomNotes, Track } from '../../src/platform/videoRooms/records.ts';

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
  /** Proposed by a host, not yet taken. */
  nextRole?: Role;
  tracks: Track[];
  /** Plays his part by himself. */
  isActor?: true;
  tell: Tell;
  /** Breaks his connection, which then comes back by itself. */
  cutLine(): void;
};

const openRooms = new Map<string, OpenRoom>();

export const findOpenRoom = (id: string) => openRooms.get(id);

/** Opens with the first one who comes and closes behind the last. */
export const openRoom = (id: string) => openRooms.get(id) ?? new OpenRoom(id);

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
  /** The messages that have been passed on */
  readonly said = new Set<string>();
  notes: RoomNotes = {};

  constructor(id: string) {
    this.id = id;
  }

  get members() {
    return this.places.map(memberOf);
  }

  enter(newcomer: Omit<Place, 'peerID' | 'tracks'>) {
    const place: Place = { ...newcomer, peerID: randomUUID(), tracks: [] };
    openRooms.set(this.id, this);
    this.places.push(place);
    this.report(place, place);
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
    if (reason) place.tell('out', reason);
    if (this.places.length === 0) openRooms.delete(this.id);
    for (const other of this.places) other.tell('gone', place.peerID);
  }

  end() {
    for (const place of this.places) this.remove(place, 'ended');
  }

  changeRole(place: Place, role: Role) {
    place.role = role;
    place.nextRole = undefined;
    place.tracks = place.tracks.filter((track) => mayPublish(role, track));
    this.report(place);
  }

  /** Everybody hears how he is now, except one who knows. */
  report(changed: Place, informed?: Place) {
    const member = memberOf(changed);
    for (const place of this.places) if (place !== informed) place.tell('member', member);
  }

  note(notes: RoomNotes) {
    this.notes = { ...this.notes, ...notes };
    for (const place of this.places) place.tell('notes', this.notes);
  }
}

export const mayPublish = (role: Role, { source, type }: Track) =>
  role.publishSettings.allowed.includes(source === 'screen' ? 'screen' : type);
