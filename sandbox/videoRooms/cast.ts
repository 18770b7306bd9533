import { randomUUID } from 'node:crypto';
import type { RoomSignal } from '../../src/platform/videoRooms/protocol.ts';
import { everybody, type Track } from '../../src/platform/videoRooms/records.ts';
import { now } from '../clock.ts';
import { ClipSender } from './ClipSender.ts';
import { findOpenRoom, type OpenRoom, type Place } from './OpenRoom.ts';
import { findRole, RECORDER } from './roles.ts';

/** Somebody who takes part in a meeting by himself. All times are seconds after his arrival. */
export type Actor = {
  name: string;
  role: string;
  accountId?: number;
  /** What the app's own members tell of themselves */
  metadata?: Record<string, unknown>;
  /** Shows himself by one of the recorded clips. */
  clip?: 'person-1' | 'person-2' | 'person-3';
  /** Seconds after the first real member */
  comesAfter?: number;
  staysFor?: number;
  raisesHandAfter?: number;
  says?: [after: number, text: string][];
};

const casts = new Map<string, Actor[]>();

/** They come with the room's first real member and go with the last. */
export const setCast = (roomId: string, actors: Actor[]) => casts.set(roomId, actors);

/** Somebody is inside, or would be as soon as one looks. */
export const isInUse = (roomId: string) => casts.has(roomId) || !!findOpenRoom(roomId);

/** Since when the viewers of a room see it */
const streams = new Map<string, string>();

/** Those that a host has begun. Whoever comes in the next day would be on air, unasked. */
const streamedByHosts = new Set<string>();

export const isStreamed = (roomId: string) => streams.has(roomId);

const regular = (type: Track['type'], isMuted: boolean): Track => ({
  trackId: randomUUID(),
  type,
  source: 'regular',
  isMuted,
});

class Performance {
  private readonly room: OpenRoom;
  private readonly timers: NodeJS.Timeout[] = [];
  private readonly senders = new Set<ClipSender>();
  private recorder?: Place;

  constructor(room: OpenRoom, actors: Actor[]) {
    this.room = room;
    for (const actor of actors) this.after(actor.comesAfter ?? 0, () => this.enter(actor));
    this.stream(streams.get(room.id));
  }

  /** The recorder is inside exactly as long as there is a stream. */
  stream(since?: string) {
    if (!since === !this.recorder) return;
    this.room.note({ streamedSince: since ?? null });
    if (this.recorder) this.room.remove(this.recorder);
    this.recorder = since ? this.enter({ name: 'Recorder', role: RECORDER }) : undefined;
  }

  end() {
    for (const timer of this.timers) clearTimeout(timer);
    for (const sender of this.senders) sender.close();
  }

  private after(seconds: number, act: () => void) {
    // Those who are there from the start are there at once.
    if (seconds === 0) act();
    else this.timers.push(setTimeout(act, seconds * 1000));
  }

  private enter({
    name,
    role: roleName,
    accountId,
    metadata = {},
    clip,
    staysFor,
    ...actor
  }: Actor) {
    const role = findRole(roleName);
    if (!role) throw new Error(`No role ${roleName}`);
    const senders = new Map<string, ClipSender>();
    const place = this.room.enter({
      name,
      role,
      accountId,
      isActor: true,
      metadata: JSON.stringify({ isHandRaised: false, ...metadata }),
      tell: (message, ...values) => {
        if (message === 'signal')
          this.answer(place, clip, senders, ...(values as [string, RoomSignal]));
        if (message === 'trackRequest')
          this.switch(place, ...(values as [string, string, string, boolean]));
        if (message === 'gone') senders.get(values[0] as string)?.close();
      },
      cutLine() {},
    });
    const { allowed } = role.publishSettings;
    place.tracks = [
      ...(allowed.includes('audio') ? [regular('audio', !clip)] : []),
      ...(allowed.includes('video') ? [regular('video', !clip)] : []),
    ];
    if (place.tracks.length > 0) this.room.report(place);

    for (const [after, text] of actor.says ?? []) this.after(after, () => this.say(place, text));
    if (actor.raisesHandAfter)
      this.after(actor.raisesHandAfter, () => {
        place.metadata = JSON.stringify({ ...metadata, isHandRaised: true });
        this.room.report(place);
      });
    if (staysFor) this.after(staysFor, () => this.room.remove(place));
    return place;
  }

  /** He does as the host wants; one without a clip has nothing to show or say. */
  private switch(place: Place, _id: string, _host: string, trackId: string, isMuted: boolean) {
    place.tracks = place.tracks.map((track) =>
      track.trackId === trackId ? { ...track, isMuted } : track,
    );
    this.room.report(place);
  }

  private say(place: Place, message: string) {
    this.room.say(place, { messageId: randomUUID(), message, recipient: everybody });
  }

  private answer(
    place: Place,
    clip: string | undefined,
    senders: Map<string, ClipSender>,
    peerID: string,
    signal: RoomSignal,
  ) {
    const video = place.tracks.find(({ type }) => type === 'video');
    // Whoever leaves at this very moment closes the connection that is being made.
    const giveUp = () => senders.get(peerID)?.close();
    if (!('wishes' in signal)) senders.get(peerID)?.receive(signal).catch(giveUp);
    else if (clip && video && signal.wishes[video.trackId] && !senders.has(peerID)) {
      const sender = new ClipSender({
        clip,
        trackId: video.trackId,
        send: (answer) => this.room.find(peerID)?.tell('signal', place.peerID, answer),
      });
      senders.set(peerID, sender);
      this.senders.add(sender);
      sender.offer().catch(giveUp);
    }
  }
}

const performances = new Map<OpenRoom, Performance>();

const isReal = ({ isActor }: Place) => !isActor;

/** To be called whenever a real member has come or gone. */
export const followRoom = (room: OpenRoom) => {
  const running = performances.get(room);
  const isAwaited = room.places.some(isReal);
  const actors = casts.get(room.id) ?? [];
  const isPlayed = actors.length > 0 || streams.has(room.id);
  if (isPlayed && isAwaited && !running) performances.set(room, new Performance(room, actors));
  if (!running || isAwaited) return;
  running.end();
  performances.delete(room);
  if (streamedByHosts.delete(room.id)) streams.delete(room.id);
  for (const place of room.places) room.remove(place);
};

/** The stream of a room to its viewers begins or is over. */
export const streamRoom = (roomId: string, isOn: boolean, isByHost = false) => {
  if (isOn) streams.set(roomId, now().toISOString());
  else streams.delete(roomId);
  if (isOn && isByHost) streamedByHosts.add(roomId);
  else streamedByHosts.delete(roomId);
  const room = findOpenRoom(roomId);
  if (!room) return;
  followRoom(room);
  performances.get(room)?.stream(streams.get(roomId));
};
