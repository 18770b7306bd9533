import type { Socket } from 'socket.io-client';
import { refreshScreens } from '../../utils/refreshScreens';
import { openLine } from '../sockets/openLine';
import { ALL_DAY, watchLine } from '../sockets/watchLine';
import type { PushClientEvents, PushMessage, PushServerEvents } from './records';

const RETRY_TIME = 5000;

/** The connection to the push server, which knows a device only while somebody is signed in. */
export class PushLine {
  private server?: string;
  private token?: string;
  /** The address and token of the open connection. */
  private place = '';
  private socket?: Socket<PushServerEvents, PushClientEvents>;
  private answerStart?: (message: PushMessage | null) => void;

  /** Known with the first connection. */
  readonly startingMessage = new Promise<PushMessage | null>((resolve) => {
    this.answerStart = resolve;
  });

  constructor(private readonly onMessage: PushServerEvents['message']) {}

  setServer(server?: string) {
    this.server = server;
    this.follow();
  }

  setToken(token?: string) {
    if (!token) this.socket?.emit('forget');
    this.token = token;
    this.follow();
  }

  private async follow() {
    const { server, token } = this;
    const address = `${server}/push`;
    const place = server && token ? `${address} ${token}` : '';
    if (place === this.place) return;
    this.place = place;
    this.socket?.disconnect();
    this.socket = undefined;
    if (!place) return;

    const client = await import('socket.io-client').catch(() => undefined);
    if (place !== this.place) return;
    if (!client) {
      // Its code can't be had without a network.
      this.place = '';
      setTimeout(() => this.follow(), RETRY_TIME);
      return;
    }
    this.socket = openLine(client.io, address, { token });
    watchLine(this.socket, ALL_DAY);
    // What it would have told of meanwhile may be on the screen as it was before.
    this.socket.io.on('reconnect', refreshScreens);
    this.socket.on('message', this.onMessage);
    if (this.answerStart) this.socket.emit('started', this.answerStart);
    this.answerStart = undefined;
  }
}
