/*
 * Runs the /broadcast namespace: a connection has to prove a session, then joins channels and
 * hears what is announced there. broadcastService sets the shared namespace; until it has,
 * announce, the break-lines control and the session-end hook reach nobody. Channels that start
 * with twl_room. are private, and the finders collected by addRooms decide who belongs, both on
 * joining and on each whisper.
 */
import type { Server } from 'socket.io';
import type {
  BroadcastClientEvents,
  BroadcastServerEvents,
} from '../../src/platform/sockets/records.ts';
import { addControl } from '../controls.ts';
import { type Account, accountById } from '../doctors/accounts.ts';
import { findSession, onSessionEnd } from '../sessions.ts';

type BroadcastSpace = ReturnType<
  Server<
    BroadcastClientEvents,
    BroadcastServerEvents,
    Record<string, never>,
    { account: Account; token: string }
  >['of']
>;

/** The part of an account in a room; nothing for strangers. */
type FindMember = (room: string, account: Account) => { role?: number } | undefined;

const PRIVATE = 'twl_room.';

let broadcast: BroadcastSpace | undefined;
const findMember: FindMember[] = [];

/** For areas whose rooms have a private channel. */
export const addRooms = (find: FindMember) => findMember.push(find);

/** Tells everybody on a public channel. */
export const announce = (channel: string, name: string, payload: object) =>
  broadcast?.to(channel).emit('event', channel, name, payload);

addControl({
  name: 'payment-result',
  title: 'A payment of an order comes through',
  fields: { org: '201', order: 'DH001' },
  // With the default fields this goes to internal_market.org201 and names the order DH001.
  run: ({ org, order }) =>
    announce(`internal_market.org${org}`, 'EcomOPEvents', {
      data: { MetaData: { vpc_OrderInfo: order } },
    }),
});

addControl({
  name: 'break-lines',
  title: 'The socket connections of a doctor break; they come back by themselves',
  fields: { email: 'doctor@zeva.test' },
  run({ email }) {
    // Closing the transport beneath the socket looks like a lost line to the client, which then
    // reconnects; disconnect() would tell it to stay away.
    for (const { conn, data } of broadcast?.sockets.values() ?? [])
      if (data.account.email === email) conn.close();
  },
});

/**
 * The channel twl_room.a is looked up as room a. The first finder that gives a member decides, and
 * that member brings the role for whispers.
 */
const memberOf = (channel: string, account: Account) => {
  const room = channel.slice(PRIVATE.length);
  for (const find of findMember) {
    const member = find(room, account);
    if (member) return member;
  }
  return undefined;
};

export const broadcastService = (io: Server) => {
  broadcast = io.of('/broadcast') as unknown as BroadcastSpace;
  // Runs before the connection event, so the handlers below can rely on the account in
  // socket.data. The token is kept to find the sockets of a session that ends.
  broadcast.use((socket, next) => {
    const session = findSession(socket.handshake.auth.token);
    const account = accountById(session?.accountId);
    if (!session || !account) return next(new Error('denied'));
    Object.assign(socket.data, { account, token: session.token });
    next();
  });

  broadcast.on('connection', (socket) => {
    const { account } = socket.data;
    socket.on('ping', (answer) => answer());
    socket.on('join', (channel) => {
      if (!channel.startsWith(PRIVATE) || memberOf(channel, account)) socket.join(channel);
    });
    socket.on('leave', (channel) => socket.leave(channel));
    socket.on('whisper', (channel, name, payload) => {
      const member = channel.startsWith(PRIVATE) && memberOf(channel, account);
      if (!member) return;
      // A sender can't pass for somebody else.
      const { id, name: senderName, doctorId: doctor_id } = account;
      // Spread after the payload below, so these fields win over any of the same name that the
      // client sent.
      const sender = { id, name: senderName, doctor_id, role: member.role };
      // He may have been taken out since he joined.
      for (const other of broadcast?.sockets.values() ?? [])
        if (other !== socket && other.rooms.has(channel) && memberOf(channel, other.data.account))
          other.emit('whisper', channel, name, { ...payload, ...sender });
    });
  });
};

onSessionEnd(({ token }) => {
  for (const socket of broadcast?.sockets.values() ?? [])
    if (socket.data.token === token) socket.disconnect();
});
