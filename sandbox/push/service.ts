import type { Server } from 'socket.io';
import type {
  Arrival,
  PushClientEvents,
  PushMessage,
  PushServerEvents,
} from '../../src/platform/push/records.ts';
import { tameText } from '../../src/utils/tameText.ts';
import { givenInSessions, type Session } from '../sessions.ts';

type Held = { message: PushMessage; arrival?: Arrival };

type Device = {
  session: Session;
  deviceId: string;
  /** What came while the device was away. */
  held: Held[];
  /** The push whose tap starts the app next time. */
  initial?: PushMessage;
};

const MOST_HELD = 100;

const devices = givenInSessions<Device>();
let line: ReturnType<Server<PushClientEvents, PushServerEvents>['of']> | undefined;

const isConnected = (token: string) => !!line?.adapter.rooms.get(token)?.size;

/**
 * A device stands for the doctor who registered it last. By its id he replaces entries of his own only:
 * whoever has used it before him knows that, too, and could keep his patients' messages from him.
 */
export const registerDevice = (session: Session, deviceId: string, token: string) => {
  const former = devices.get(token);
  for (const [other, device] of devices)
    if (device.deviceId === deviceId && device.session.accountId === session.accountId)
      devices.delete(other);
  const isSame = former?.session.accountId === session.accountId;
  devices.set(token, { held: [], ...(isSame && former), session, deviceId });
};

export const forgetDevice = (token: string) => devices.delete(token);

const devicesOf = (accountId: number) =>
  [...devices].filter(([, { session }]) => session.accountId === accountId);

export const hasPushes = (accountId: number) => devicesOf(accountId).length > 0;

/** The chat or caller */
const sourceOf = ({ message: { data } }: Held) =>
  data?.channel_id ?? data?.conversation_sid ?? data?.twi_from;

/** Of each source, the latest is enough: a hundred of a colleague would drive out a patient's call. */
const hold = (held: Held[], next: Held) => {
  const source = sourceOf(next);
  const others = held.filter((one) => !source || sourceOf(one) !== source);
  held.splice(0, held.length, ...others.slice(1 - MOST_HELD), next);
};

/** Reaches every device of an account; one that is away gets the message when it is back. */
export const sendPush = (accountId: number, given: PushMessage, arrival?: Arrival) => {
  const { title, body } = given.notification ?? {};
  // The locked phone shows them as they are: a chat's name could turn that of whoever writes.
  const tame = { title: title && tameText(title, 1), body: body && tameText(body) };
  const message = given.notification ? { ...given, notification: tame } : given;
  for (const [token, { held }] of devicesOf(accountId)) {
    // An argument that isn't there would arrive as null.
    if (isConnected(token)) line?.to(token).emit('message', message, ...(arrival ? [arrival] : []));
    else hold(held, { message, arrival });
  }
};

/** At its next start the app finds that it was started by a tap on this message. */
export const tapToStart = (accountId: number, message: PushMessage) => {
  for (const [, device] of devicesOf(accountId)) device.initial = message;
};

export const hasOpenDevice = (accountId: number) =>
  devicesOf(accountId).some(([token]) => isConnected(token));

export const pushService = (io: Server) => {
  line = io.of('/push') as unknown as NonNullable<typeof line>;
  line.on('connection', (socket) => {
    const token = String(socket.handshake.auth.token ?? '');
    if (!token) {
      socket.disconnect();
      return;
    }
    socket.join(token);
    for (const { message, arrival } of devices.get(token)?.held.splice(0) ?? [])
      socket.emit('message', message, ...(arrival ? [arrival] : []));

    // Tapped before this connection, so it is this start that the tap has led to.
    const tapped = devices.get(token)?.initial;
    socket.on('started', (answer) => {
      const device = devices.get(token);
      if (tapped && device) device.initial = undefined;
      answer(tapped ?? null);
    });
    socket.on('ping', (answer) => answer());
    socket.on('forget', () => forgetDevice(token));
  });
};
