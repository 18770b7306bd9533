import { FileLogger } from '../logFile/FileLogger';
import { BroadcastClient, type PrivateChannel } from './BroadcastClient';
import type { EcomPaymentEvent, SocketSession } from './records';
import { SocketWhisperListener } from './SocketWhisperListener';

const JOIN_DELAY = 1000;

const ROOM_WHISPERS = [
  'joinRoom',
  'userOnline',
  'quitRoom',
  'changeSlideShow',
  'changeModePresent',
  'changePresentLanguage',
];

/** The app's channels on the socket server: one for a case meeting, one for each open order. */
export class SocketChannelClient {
  room?: PrivateChannel;
  echo?: BroadcastClient;
  echoURL = '';
  auth_stack: SocketSession | null = null;
  socketWhisperListener = new SocketWhisperListener();

  /** Takes over a session and a server; open channels keep the old ones until the sign-out. */
  initMDT(session: SocketSession | null, echoURL: string) {
    const isSame = session?.jwtToken === this.auth_stack?.jwtToken && echoURL === this.echoURL;
    this.auth_stack = session;
    this.echoURL = echoURL;
    if (!isSame) this.initEcho();
  }

  initEcho() {
    const token = this.auth_stack?.jwtToken;
    this.echo = token ? new BroadcastClient(this.echoURL, token) : undefined;
    if (!token) this.unbindEchoEvent();
  }

  /** Joins the channel of a meeting's room. `onReady` adds the screen's own listeners. */
  async initMDTSocketEvent(room_name: string, onReady?: () => void) {
    const { auth_stack, echo } = this;
    if (!echo || !auth_stack || !room_name) throw new Error('Missing data');
    const room = echo.private(`twl_room.${room_name}`);
    this.room?.unbind();
    this.room = room;
    this.socketWhisperListener.auth_stack = auth_stack;
    this.socketWhisperListener.room = room;

    room.listen('RoomMessageWasReceived', () => FileLogger.log('Room message'));
    for (const name of ROOM_WHISPERS)
      room.listenForWhisper(name, () => FileLogger.log(`Room whisper ${name}`));
    setTimeout(() => {
      const { userID: id, doctorID: doctor_id, name } = auth_stack;
      if (this.room === room) room.whisper('joinRoom', { doctor_id, id, name });
    }, JOIN_DELAY);
    onReady?.();
  }

  /** Tells of every payment result of an order, until the returned channel is unbound. */
  async initEcomPaymentSocketEvent(
    orgId: number | string,
    order: number | string,
    onPaid: () => void,
  ) {
    if (!this.echo || !orgId) throw new Error('Missing data');
    const channel = this.echo.channel(`internal_market.org${orgId}`);
    channel.listen('EcomOPEvents', (event?: EcomPaymentEvent) => {
      const paid = event?.data?.MetaData?.vpc_OrderInfo;
      if (paid !== undefined && String(paid) === String(order)) onPaid();
    });
    return channel;
  }

  unbindEchoEvent() {
    this.room?.unbind();
    this.room = undefined;
  }

  resetAttribute() {
    this.initMDT(null, '');
    this.socketWhisperListener = new SocketWhisperListener();
  }
}

export const ic_socket = new SocketChannelClient();
