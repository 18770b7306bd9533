import type { Socket } from 'socket.io-client';
import { createEmitter } from '../../utils/createEmitter';
import { tokenClaims } from '../../utils/tokenClaims';
import type {
  ConnectionState,
  ConversationClientEvents,
  ConversationMessage,
  ConversationServerEvents,
  PushChannel,
  UserAttributes,
} from './records';

const ANSWER_TIME = 5000;

type ConversationSocket = Socket<ConversationServerEvents, ConversationClientEvents>;

type Question = ReturnType<ConversationSocket['timeout']>;

type Events = {
  connectionStateChanged: ConnectionState;
  /** Of every conversation that the user has joined. */
  messageAdded: ConversationMessage;
  tokenExpired: undefined;
};

/** The service of the older chat, as one user sees it. */
export class ConversationsClient {
  readonly user: {
    identity: string;
    updateAttributes(attributes: UserAttributes): Promise<boolean>;
  };
  private readonly emitter = createEmitter<Events>();
  readonly on = this.emitter.addListener;
  private readonly socket: ConversationSocket;

  constructor(socket: ConversationSocket, accessToken: string) {
    this.socket = socket;
    this.user = {
      identity: String(tokenClaims(accessToken).identity),
      updateAttributes: (attributes) =>
        this.ask((socket) => socket.emitWithAck('updateAttributes', attributes)),
    };
    const { emit } = this.emitter;
    emit('connectionStateChanged', 'connecting');
    socket.on('connect', () => emit('connectionStateChanged', 'connected'));
    socket.on('disconnect', () => emit('connectionStateChanged', 'disconnected'));
    socket.on('connect_error', ({ message }) => {
      // Anything but a refusal is tried again.
      if (socket.active) return;
      if (message === 'expired') emit('tokenExpired', undefined);
      else emit('connectionStateChanged', 'denied');
    });
    socket.on('messageAdded', (message) => emit('messageAdded', message));
    socket.on('tokenExpired', () => emit('tokenExpired', undefined));
  }

  /** Keeps the connection, or opens the one that was refused for the old token. */
  async updateToken(accessToken: string) {
    this.socket.auth = { token: accessToken };
    if (this.socket.connected) this.socket.emit('updateToken', accessToken);
    else this.socket.connect();
  }

  registerPush(channel: PushChannel, deviceToken: string) {
    return this.ask((socket) => socket.emitWithAck('registerPush', channel, deviceToken));
  }

  removePush(channel: PushChannel, deviceToken: string) {
    return this.ask((socket) => socket.emitWithAck('removePush', channel, deviceToken));
  }

  async shutdown() {
    this.emitter.emit('connectionStateChanged', 'disconnecting');
    this.socket.disconnect();
  }

  /** Fails when the service doesn't answer in time. */
  private ask(question: (socket: Question) => Promise<boolean>) {
    return question(this.socket.timeout(ANSWER_TIME));
  }
}
