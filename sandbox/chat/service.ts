import { setTimeout as wait } from 'node:timers/promises';
import type { Server } from 'socket.io';
import type {
  ChatClientEvents,
  ChatEvent,
  ChatServerEvents,
} from '../../src/platform/chat/records.ts';
import { now } from '../clock.ts';
import { onProfileChange } from '../doctors/accounts.ts';
import { onSessionEnd, onTakeBack } from '../sessions.ts';
import { type Channel, channels } from './channels.ts';
import type { Message } from './messages.ts';
import { countLine, userOfToken, userView, type Viewer } from './users.ts';
import { meView } from './views.ts';

/** `client` is one run of an app. */
type Line = Viewer & { client: string };
type ChatSpace = ReturnType<
  Server<ChatClientEvents, ChatServerEvents, Record<string, never>, Line>['of']
>;

/** What happens, as each of those who hear of it sees it. */
type Happening = (viewer: Viewer) => Omit<ChatEvent, 'type'>;

let chat: ChatSpace | undefined;
const lines = () => [...(chat?.sockets.values() ?? [])];

/** Channels by the run of an app that watches them; a lost line changes nothing about that. */
const watched = new Map<string, Set<string>>();
/** Whoever was taken out while his phone was away hears no more either. */
const isWatching = ({ id, client }: Line, { cid, members }: Channel) =>
  members.has(id) && !!watched.get(client)?.has(cid);

export const watchersOf = (channel: Channel) => [
  ...new Set(
    lines()
      .filter(({ data }) => isWatching(data, channel))
      .map(({ data }) => data.id),
  ),
];

export const hasLine = (account: number) => lines().some(({ data }) => data.id === account);

/** To a doctor, on all his phones */
export const tellUser = (account: number, type: string, happening: Happening = () => ({})) => {
  for (const line of lines())
    if (line.data.id === account) line.emit('event', { type, ...happening(line.data) });
};

/** To those phones of the members that don't watch the channel */
export const tellOthers = (channel: Channel, type: string, happening: Happening) => {
  for (const line of lines())
    if (channel.members.has(line.data.id) && !isWatching(line.data, channel))
      line.emit('event', { type, ...happening(line.data) });
};

/** In milliseconds */
const REST = 1000;
const resting = new Map<string, (() => void) | undefined>();

/**
 * Tells at once, and of what comes soon after only the last. A script comes and goes a hundred times a
 * second: the phones of all who see him would draw him anew each time, and stand still.
 */
const tellCalmly = (subject: string, tell: () => void) => {
  if (resting.has(subject)) {
    resting.set(subject, tell);
    return;
  }
  tell();
  resting.set(subject, undefined);
  const goOn = () => {
    const next = resting.get(subject);
    resting.delete(subject);
    if (next) tellCalmly(subject, next);
  };
  setTimeout(goOn, REST).unref();
};

const tellAll = (type: string) => (account: number) =>
  tellCalmly(`${type} ${account}`, () => {
    for (const line of lines()) line.emit('event', { type, user: userView(account, line.data) });
  });

const tellPresence = tellAll('user.presence.changed');
export const tellUserChange = tellAll('user.updated');
onProfileChange(tellUserChange);

/** Colleagues whom nobody plays open and close an app that isn't there. */
export const comeOrGo = (account: number, change: 1 | -1) => {
  if (countLine(account, change)) tellPresence(account);
};

type Entry = {
  time: Date;
  /** What it shows as it is when somebody asks, so that a later one about the same takes its place */
  subject?: string;
  messages: Message[];
  event: (viewer: Viewer) => ChatEvent;
};
const log = new Map<string, Entry[]>();

/**
 * Whoever reacts to a long message a thousand times would otherwise keep all phones that are away from
 * ever catching up.
 */
const note = (cid: string, entry: Entry) => {
  const { subject } = entry;
  const entries = log.get(cid) ?? [];
  const former = subject ? entries.findLastIndex((other) => other.subject === subject) : -1;
  if (former >= 0) entries.splice(former, 1);
  entries.push(entry);
  log.set(cid, entries);
};

const subjectOf = (type: string, [message]: Message[]) => {
  if (type === 'channel.updated') return type;
  return type === 'message.new' ? undefined : message?.id;
};

/** What has happened in a channel since then */
export const missedIn = (cid: string, since: Date) =>
  (log.get(cid) ?? []).filter(({ time }) => time >= since);

type Told = {
  time?: Date;
  /** Those that the event shows; their texts are written before somebody asks for it later. */
  messages?: Message[];
  /** Also those who don't watch the channel */
  toMembers?: boolean;
};

/** To all who watch the channel, and later to those who were away. */
export const tellChannel = (
  channel: Channel,
  type: string,
  happening: Happening = () => ({}),
  { time = channel.tick(), messages = [], toMembers = false }: Told = {},
) => {
  const { cid, id: channel_id } = channel;
  const received_at = time.toISOString();
  const event = (viewer: Viewer): ChatEvent => ({
    type,
    cid,
    channel_id,
    channel_type: 'messaging',
    received_at,
    ...happening(viewer),
  });
  if (!/^(typing|watchers)/.test(type))
    note(cid, { time, subject: subjectOf(type, messages), messages, event });
  for (const line of lines())
    if (isWatching(line.data, channel) || (toMembers && channel.members.has(line.data.id)))
      line.emit('event', event(line.data));
};

const tellWatching = (channel: Channel, account: number, online: boolean) =>
  tellCalmly(`${channel.cid} ${account}`, () =>
    tellChannel(channel, 'watchers.changed', (viewer) => ({
      user: userView(account, viewer),
      online,
    })),
  );

export const startWatching = (channel: Channel, account: number, client: string) => {
  const isNew = !watchersOf(channel).includes(account);
  watched.set(client, (watched.get(client) ?? new Set()).add(channel.cid));
  if (isNew && watchersOf(channel).includes(account)) tellWatching(channel, account, true);
};

export const stopWatching = (channel: Channel, account: number) => {
  for (const { data } of lines())
    if (data.id === account) watched.get(data.client)?.delete(channel.cid);
  tellWatching(channel, account, false);
};

const tellWatched = ({ id, client }: Line, online: boolean) => {
  for (const cid of watched.get(client) ?? []) {
    const channel = channels.get(cid);
    if (channel) tellWatching(channel, id, online);
  }
};

const lostUntil = new Map<number, number>();

/** The lines of a doctor break, as when he passes a tunnel, and stay lost for so many seconds. */
export const dropLines = (account: number, seconds = 0) => {
  lostUntil.set(account, now().getTime() + seconds * 1000);
  for (const line of lines()) if (line.data.id === account) line.conn.close();
};

/** Phones that may come back with a new token. */
onTakeBack((account) => dropLines(account));
onSessionEnd(({ accountId }) => {
  for (const { conn, data, handshake } of lines())
    if (data.id === accountId && !userOfToken(handshake.auth.token)) conn.close();
});

export const chatService = (io: Server) => {
  chat = io.of('/chat') as unknown as ChatSpace;
  chat.use(async ({ handshake, data }, next) => {
    const { token, client_id } = handshake.auth;
    const lost = lostUntil.get(userOfToken(token)?.id ?? 0) ?? 0;
    await wait(Math.max(lost - now().getTime(), 0));
    // Only now: with a new password the token may have ended while its line was waiting.
    const account = userOfToken(token);
    if (!account) {
      const message = 'The token is not valid';
      next(Object.assign(new Error(message), { data: { code: 40, message } }));
      return;
    }
    Object.assign(data, { id: account.id, client: client_id, host: handshake.headers.host });
    next();
  });
  chat.on('connection', (socket) => {
    const { data } = socket;
    const isNews = countLine(data.id, 1);
    socket.emit('me', meView(data.id, data));
    if (isNews) tellPresence(data.id);
    tellWatched(data, true);
    socket.on('ping', (answer) => answer());
    socket.on('disconnect', () => {
      comeOrGo(data.id, -1);
      if (!hasLine(data.id)) tellWatched(data, false);
    });
  });
};
