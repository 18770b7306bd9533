import type { Socket } from 'socket.io-client';
import type { ChatEvent, ChatRequestError, ChatServerEvents, OwnUser } from './records';

type Listeners = {
  onOpen(me: OwnUser): void;
  onLost(): void;
  onEvent(event: ChatEvent): void;
};

/** What the service says when it doesn't take the token. */
type Refusal = Error & { data?: { code: number; message: string } };

/** The socket of one user. Once open it comes back by itself after a loss. */
export class ChatLine {
  wasOpen = false;
  private isOpen = false;
  private isClosed = false;
  private socket?: Socket<ChatServerEvents>;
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
    if (this.isOpen) return;
    this.opening ??= this.connect(timeout).finally(() => {
      this.opening = undefined;
    });
    await this.opening;
  }

  close() {
    this.isClosed = true;
    this.socket?.disconnect();
    this.settle(new Error('Disconnected'));
  }

  private async connect(timeout: number) {
    const { io } = await import('socket.io-client');
    if (this.isClosed) throw new Error('Disconnected');
    const opened = new Promise<void>((resolve, reject) => {
      const timer = setTimeout(() => this.settle(new Error('No answer')), timeout);
      this.settle = (failure) => {
        clearTimeout(timer);
        if (failure) reject(failure);
        else resolve();
      };
    });
    // Anew, so as not to sit out the pause between two tries.
    if (this.socket) this.socket.disconnect().connect();
    else this.socket = this.createSocket(io);
    await opened;
  }

  private createSocket(io: typeof import('socket.io-client').io) {
    const socket: Socket<ChatServerEvents> = io(this.address, {
      auth: (send) => send(this.credentials()),
      forceNew: true,
      reconnectionDelay: 500,
      reconnectionDelayMax: 10_000,
    });
    socket.on('me', (me) => {
      this.isOpen = true;
      this.wasOpen = true;
      this.listeners.onOpen(me);
      this.settle();
    });
    socket.on('event', this.listeners.onEvent);
    socket.on('disconnect', () => {
      const wasLost = this.isOpen && !this.isClosed;
      this.isOpen = false;
      if (wasLost) this.listeners.onLost();
    });
    socket.on('connect_error', (failure: Refusal) => {
      // Anything but a refusal is tried again.
      if (socket.active) return;
      const data = failure.data ?? { code: 0, message: failure.message };
      const refusal: ChatRequestError = Object.assign(failure, { response: { status: 401, data } });
      this.settle(refusal);
    });
    return socket;
  }
}
