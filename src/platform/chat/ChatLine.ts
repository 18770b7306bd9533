import type { Socket } from 'socket.io-client';
import { ALL_DAY, watchLine } from '../sockets/watchLine';
import type {
  ChatClientEvents,
  ChatEvent,
  ChatRequestError,
  ChatServerEvents,
  OwnUser,
} from './records';
import { tameNames } from './tameNames';

type Listeners = {
  /** `isBack`: after a lost connection */
  onOpen(me: OwnUser, isBack: boolean): void;
  onLost(): void;
  onEvent(event: ChatEvent): void;
  /** The service has refused the token. Resolves with whether there is a new one. */
  onRefused(): Promise<boolean>;
};

type ChatSocket = Socket<ChatServerEvents, ChatClientEvents>;

/** The error with which the service refuses a token */
type Refusal = Error & { data?: { code: number; message: string } };

/** In milliseconds: after a refusal, the socket doesn't reconnect by itself. */
const TRY_AGAIN_AFTER = 10_000;

/** The socket connection of one user. It reconnects by itself. */
export class ChatLine {
  isHealthy = false;
  private isWanted = false;
  private isLost = false;
  private socket?: ChatSocket;
  private ask?: () => void;
  private nextTry?: ReturnType<typeof setTimeout>;
  /**
   * We have a new token since the last refusal, so don't fetch yet another one if this is refused
   * too.
   */
  private isRenewed = false;
  private attempt = 0;
  private opening?: Promise<void>;
  private settle: (failure?: Error) => void = () => {};
  private readonly address: string;
  private readonly credentials: () => object;
  private readonly listeners: Listeners;

  constructor(address: string, credentials: () => object, listeners: Listeners) {
    this.address = address;
    this.credentials = credentials;
    this.listeners = listeners;
  }

  async open(timeout: number) {
    if (this.isHealthy) return;
    this.opening ??= this.connect(timeout);
    const { opening } = this;
    try {
      await opening;
    } finally {
      if (this.opening === opening) this.opening = undefined;
    }
  }

  /** Closes the connection until `open` is called again. */
  close() {
    this.attempt += 1;
    this.opening = undefined;
    this.isWanted = false;
    this.isHealthy = false;
    this.isLost = false;
    clearTimeout(this.nextTry);
    this.socket?.disconnect();
    this.settle(new Error('Disconnected'));
  }

  /**
   * Called when the phone reports a change of its network. The connection may have outlived it, so
   * it is only checked.
   */
  setNetwork(isOnline: boolean) {
    if (this.isHealthy) this.ask?.();
    else if (isOnline && this.isWanted) this.connectNow();
  }

  private async connect(timeout: number) {
    this.attempt += 1;
    this.isWanted = true;
    const { attempt } = this;
    const { io } = await import('socket.io-client');
    if (attempt !== this.attempt) throw new Error('Disconnected');
    const opened = new Promise<void>((resolve, reject) => {
      const timer = setTimeout(() => this.settle(new Error('No answer')), timeout);
      this.settle = (failure) => {
        clearTimeout(timer);
        if (failure) reject(failure);
        else resolve();
      };
    });
    if (this.socket) this.connectNow();
    else this.socket = this.createSocket(io);
    await opened;
  }

  /** Reconnects at once, without waiting for the socket's next try. */
  private connectNow() {
    this.socket?.disconnect().connect();
  }

  private createSocket(io: typeof import('socket.io-client').io) {
    const socket: ChatSocket = io(this.address, {
      auth: (send) => send(this.credentials()),
      forceNew: true,
      reconnectionDelay: 500,
      reconnectionDelayMax: 10_000,
    });
    socket.on('me', (me) => {
      const isBack = this.isLost;
      this.isHealthy = true;
      this.isLost = false;
      this.isRenewed = false;
      clearTimeout(this.nextTry);
      this.listeners.onOpen(tameNames(me), isBack);
      this.settle();
    });
    socket.on('event', (event) => this.listeners.onEvent(tameNames(event)));
    this.ask = watchLine(socket, ALL_DAY);
    socket.on('disconnect', () => {
      if (!this.isHealthy) return;
      this.isHealthy = false;
      this.isLost = true;
      this.listeners.onLost();
    });
    socket.on('connect_error', (failure: Refusal) => {
      // The socket retries by itself after everything but a refusal.
      if (!socket.active) this.followRefusal(failure);
    });
    return socket;
  }

  /**
   * Reconnects at once if there is a new token. Otherwise tries again later, since the doctor is
   * still signed in.
   */
  private async followRefusal(failure: Refusal) {
    const { attempt } = this;
    const isRenewed = !this.isRenewed && (await this.listeners.onRefused());
    if (attempt !== this.attempt) return;
    this.isRenewed = isRenewed;
    if (isRenewed) return this.connectNow();
    const data = failure.data ?? { code: 0, message: failure.message };
    const refusal: ChatRequestError = Object.assign(failure, { response: { status: 401, data } });
    clearTimeout(this.nextTry);
    this.nextTry = setTimeout(() => this.connectNow(), TRY_AGAIN_AFTER);
    this.settle(refusal);
  }
}
