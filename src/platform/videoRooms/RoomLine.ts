import { io, type Socket } from 'socket.io-client';
import { openLine } from '../sockets/openLine';
import { watchLine } from '../sockets/watchLine';
import type { ClientMessages, Entry, Refusal, Seat, ServerMessages } from './protocol';

const ANSWER_TIME = 8_000;
/** In milliseconds: the server removes a member who has been disconnected for so long. */
const LOST_TIME = 20_000;

type RoomSocket = Socket<ServerMessages, ClientMessages>;
type Question = ReturnType<RoomSocket['timeout']>;

type Listeners = ServerMessages & {
  reconnecting(): void;
  reconnected(): void;
  /** The place in the room is gone. */
  lost(): void;
};

/** One member's connection to the room server. It reconnects by itself for a while. */
export class RoomLine {
  private readonly socket: RoomSocket;
  private readonly listeners: Listeners;
  private key?: string;
  private lostTimer?: ReturnType<typeof setTimeout>;

  constructor(server: string, listeners: Listeners) {
    const { members, member, gone, notes, signal, message, cue, roleRequest, trackRequest, out } =
      listeners;
    this.listeners = listeners;
    this.socket = openLine(io, `${server}/rooms`);
    watchLine(this.socket);
    this.socket.on('connect', () => this.resume());
    this.socket.on('disconnect', () => this.waitForServer());
    this.socket.on('members', members);
    this.socket.on('member', member);
    this.socket.on('gone', gone);
    this.socket.on('notes', notes);
    this.socket.on('signal', signal);
    this.socket.on('message', message);
    this.socket.on('cue', cue);
    this.socket.on('roleRequest', roleRequest);
    this.socket.on('trackRequest', trackRequest);
    this.socket.on('out', out);
  }

  /**
   * `onAnswer` is called synchronously: the very next message may already be meant for the new
   * member.
   */
  enter(entry: Entry, onAnswer: (answer: Seat | { refusal: Refusal | 'lost' }) => void) {
    this.socket.timeout(ANSWER_TIME).emit('enter', entry, (failure, answer) => {
      if (!failure && 'key' in answer) this.key = answer.key;
      onAnswer(failure ? { refusal: 'lost' } : answer);
    });
  }

  /** The server's answer, or undefined when it gives none in time. */
  async ask<Answer>(question: (socket: Question, key: string) => Promise<Answer>) {
    try {
      return await question(this.socket.timeout(ANSWER_TIME), this.key ?? '');
    } catch {
      return undefined;
    }
  }

  tell(say: (socket: RoomSocket, key: string) => void) {
    if (this.key) say(this.socket, this.key);
  }

  /** The server takes it as leaving the room. */
  close() {
    clearTimeout(this.lostTimer);
    this.socket.off();
    this.socket.disconnect();
  }

  private waitForServer() {
    if (!this.key) return;
    clearTimeout(this.lostTimer);
    this.lostTimer = setTimeout(this.listeners.lost, LOST_TIME);
    this.listeners.reconnecting();
  }

  private async resume() {
    if (!this.key) return;
    const isInside = await this.ask((socket, key) => socket.emitWithAck('resume', key));
    if (isInside === undefined) return;
    clearTimeout(this.lostTimer);
    if (isInside) this.listeners.reconnected();
    else this.listeners.lost();
  }
}
