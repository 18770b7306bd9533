import { io, type Socket } from 'socket.io-client';
import { openLine } from '../sockets/openLine';
import { watchLine } from '../sockets/watchLine';
import { callHost } from './callHost';
import type { ClientMessages, ServerMessages } from './protocol';

const ANSWER_TIME = 8_000;

/**
 * In milliseconds: how often the connection is checked while waiting for calls, and during a call
 */
const PAUSE = 20_000;
const PAUSE_IN_CALL = 2_000;

type VoiceSocket = Socket<ServerMessages, ClientMessages>;
type Question = ReturnType<VoiceSocket['timeout']>;

type Listeners = {
  onState: ServerMessages['state'];
  onSignal: ServerMessages['signal'];
  onOpen(): void;
  onLost(): void;
};

/**
 * The connection to the voice server, opened when it is first needed. It may stay open for days
 * while the phone changes its network.
 */
export class VoiceLine {
  private socket?: VoiceSocket;
  private check = async () => {};
  private checks?: ReturnType<typeof setInterval>;
  private readonly listeners: Listeners;

  constructor(listeners: Listeners) {
    this.listeners = listeners;
  }

  /** The server's answer, which may be null, or undefined when it gives none in time. */
  async ask<Answer>(question: (socket: Question) => Promise<Answer>) {
    const socket = this.open();
    await this.check();
    try {
      return await question(socket.timeout(ANSWER_TIME));
    } catch {
      return undefined;
    }
  }

  readonly tell: VoiceSocket['emit'] = (...message) => this.open().emit(...message);

  /**
   * Checks the connection more often during a call, so that the doctor soon notices when the other
   * end is gone.
   */
  watch() {
    this.rest();
    this.checks = setInterval(() => this.check(), PAUSE_IN_CALL);
  }

  rest() {
    clearInterval(this.checks);
  }

  close() {
    this.rest();
    this.socket?.disconnect();
    this.socket = undefined;
  }

  private open() {
    this.socket ??= this.connect();
    return this.socket;
  }

  private connect() {
    const { onState, onSignal, onOpen, onLost } = this.listeners;
    const socket: VoiceSocket = openLine(io, `${callHost.address()}/voice`);
    socket.on('state', onState);
    socket.on('signal', onSignal);
    socket.on('connect', onOpen);
    socket.on('disconnect', onLost);
    this.check = watchLine(socket, { pause: PAUSE });
    return socket;
  }
}
