import type { Socket } from 'socket.io-client';
import { openLine } from './openLine';
import type { BroadcastClientEvents, BroadcastServerEvents } from './records';
import { watchLine } from './watchLine';

type BroadcastSocket = Socket<BroadcastServerEvents, BroadcastClientEvents>;

// biome-ignore lint/suspicious/noExplicitAny: what a channel carries is known to its listeners
type Handler = (payload: any) => void;

const whisperEvent = (name: string) => `whisper ${name}`;
const LINE = 'line';

export class Channel {
  readonly name: string;
  protected readonly client: BroadcastClient;
  private readonly handlers: { event: string; handler: Handler }[] = [];

  constructor(name: string, client: BroadcastClient) {
    this.name = name;
    this.client = client;
  }

  listen(event: string, handler: Handler) {
    this.handlers.push({ event, handler });
  }

  /** Ends it for all its listeners. */
  unbind() {
    this.client.unbind(this);
  }

  hear(event: string, payload: unknown) {
    for (const listener of [...this.handlers])
      if (listener.event === event) listener.handler(payload);
  }
}

/** A channel whose members can also send each other messages ("whispers") */
export class PrivateChannel extends Channel {
  listenForWhisper(name: string, handler: Handler) {
    this.listen(whisperEvent(name), handler);
  }

  whisper(name: string, payload: object) {
    this.client.whisper(this.name, name, payload);
  }

  /** Calls `onChange` whenever the connection to the channel is made or lost. */
  followLine(onChange: (isOpen: boolean) => void) {
    this.listen(LINE, onChange);
    if (this.client.isConnected) onChange(true);
  }

  /**
   * Call this after a change of network: the old connection may be dead without anybody noticing
   * for long.
   */
  renewLine() {
    this.client.renew();
  }
}

/** Channels of the socket server, for one session. Connected while it has any. */
export class BroadcastClient {
  private readonly channels = new Set<Channel>();
  private socket?: BroadcastSocket;
  private readonly address: string;
  private readonly token: string;

  constructor(host: string, token: string) {
    this.address = `${host}/broadcast`;
    this.token = token;
  }

  get isConnected() {
    return !!this.socket?.connected;
  }

  channel(name: string) {
    return this.join(new Channel(name, this));
  }

  private(name: string) {
    return this.join(new PrivateChannel(name, this));
  }

  unbind(channel: Channel) {
    this.channels.delete(channel);
    if (this.channels.size === 0) {
      this.socket?.disconnect();
      this.socket = undefined;
    } else if (!this.names().has(channel.name)) this.socket?.emit('leave', channel.name);
  }

  whisper(channel: string, name: string, payload: object) {
    this.socket?.emit('whisper', channel, name, payload);
  }

  renew() {
    this.socket?.disconnect().connect();
  }

  private names() {
    return new Set([...this.channels].map(({ name }) => name));
  }

  private join<Joined extends Channel>(channel: Joined) {
    this.channels.add(channel);
    if (this.socket?.connected) this.socket.emit('join', channel.name);
    else this.connect();
    return channel;
  }

  private async connect() {
    const client = await import('socket.io-client').catch(() => undefined);
    if (!client) console.warn('Không tìm thấy client-io');
    if (!client || this.socket || this.channels.size === 0) return;

    const auth = { token: this.token };
    const socket: BroadcastSocket = openLine(client.io, this.address, auth);
    watchLine(socket);
    const tell = (channelName: string, event: string, payload: unknown) => {
      for (const channel of this.channels)
        if (channel.name === channelName) channel.hear(event, payload);
    };
    // Join all channels again after each reconnection: the server forgets them with the connection.
    socket.on('connect', () => {
      for (const name of this.names()) socket.emit('join', name);
      for (const channel of this.channels) channel.hear(LINE, true);
    });
    socket.on('disconnect', () => {
      for (const channel of this.channels) channel.hear(LINE, false);
    });
    socket.on('event', tell);
    socket.on('whisper', (channel, name, payload) => tell(channel, whisperEvent(name), payload));
    this.socket = socket;
  }
}
