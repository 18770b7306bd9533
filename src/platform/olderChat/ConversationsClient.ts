/*
 * Turns a socket.io connection into the client of the older chat. Requests go through `ask`, which
 * limits the wait and turns a null answer into an error, and records that come back are wrapped as
 * Conversation objects or messages. What the socket reports is passed on through one emitter as
 * connection states, messages and expired tokens. When a token has expired, the owner is expected
 * to call updateToken, which also reopens a refused connection.
 */
import type { Socket } from 'socket.io-client';
import { createEmitter } from '../../utils/createEmitter';
import { tokenClaims } from '../../utils/tokenClaims';
import { Conversation } from './Conversation';
import type {
  ConnectionState,
  ConversationClientEvents,
  ConversationMessage,
  ConversationRecord,
  ConversationServerEvents,
  MessageRecord,
  PushChannel,
  UserAttributes,
} from './records';

/**
 * In milliseconds, for each request by itself
 */
const ANSWER_TIME = 5000;

/**
 * socket.io takes the events that come in first, then those that go out.
 */
type ConversationSocket = Socket<ConversationServerEvents, ConversationClientEvents>;

/**
 * The socket with a time limit. Questions are given this one, so that none waits for an answer
 * forever.
 */
type Question = ReturnType<ConversationSocket['timeout']>;

type Events = {
  connectionStateChanged: ConnectionState;
  /** Of every conversation that the user has joined. */
  messageAdded: ConversationMessage;
  messageRemoved: ConversationMessage;
  /**
   * Comes both when a connection is refused for its old token and when the token runs out on an
   * open one.
   */
  tokenExpired: undefined;
};

/** The service of the older chat, as one user sees it. */
export class ConversationsClient {
  readonly user: {
    identity: string;
    updateAttributes(attributes: UserAttributes): Promise<boolean>;
  };
  /** A file's record is at this address, "/" and the file's sid. */
  readonly mediaServiceUrl: string;
  /**
   * Must stand above `on`, which reads it while the fields are being set.
   */
  private readonly emitter = createEmitter<Events>();
  readonly on = this.emitter.addListener;
  private readonly socket: ConversationSocket;

  constructor(socket: ConversationSocket, accessToken: string, mediaServiceUrl: string) {
    this.socket = socket;
    this.mediaServiceUrl = mediaServiceUrl;
    this.user = {
      identity: String(tokenClaims(accessToken).identity),
      updateAttributes: (attributes) =>
        this.ask((socket) => socket.emitWithAck('updateAttributes', attributes)),
    };
    const { emit } = this.emitter;
    // On a later turn whoever has made the client listens.
    setTimeout(() => emit('connectionStateChanged', 'connecting'));
    socket.on('connect', () => emit('connectionStateChanged', 'connected'));
    socket.on('disconnect', () => emit('connectionStateChanged', 'disconnected'));
    socket.on('connect_error', ({ message }) => {
      // Anything but a refusal is tried again.
      if (socket.active) return;
      // The service tells an old token by this very message. Any other refusal is final until
      // someone connects again.
      if (message === 'expired') emit('tokenExpired', undefined);
      else emit('connectionStateChanged', 'denied');
    });
    // Listeners get the same kind of message as from getMessages, with a real date and `remove`.
    socket.on('messageAdded', (message) => emit('messageAdded', this.toMessage(message)));
    socket.on('messageRemoved', (message) => emit('messageRemoved', this.toMessage(message)));
    socket.on('tokenExpired', () => emit('tokenExpired', undefined));
  }

  /** Keeps the connection, or opens the one that was refused for the old token. */
  async updateToken(accessToken: string) {
    // Set even while connected, because the socket sends it anew at each later connection.
    this.socket.auth = { token: accessToken };
    if (this.socket.connected) this.socket.emit('updateToken', accessToken);
    else this.socket.connect();
  }

  registerPush(channel: PushChannel, deviceToken: string) {
    return this.ask((socket) => socket.emitWithAck('registerPush', channel, deviceToken));
  }

  /** Waits for no line that stays closed: whoever leaves renews no token. */
  removePush(channel: PushChannel, deviceToken: string) {
    // Never resolves; it can only end the race early. Without it, a closed socket would keep the
    // caller waiting for the full 5 seconds.
    const refusal = new Promise<never>((_, reject) => {
      const check = () => {
        if (!this.socket.active) reject(new Error('The conversation service is closed'));
      };
      this.socket.on('connect_error', check);
      // The socket may be closed already, and then no further connect_error would come.
      check();
    });
    const answer = this.ask((socket) => socket.emitWithAck('removePush', channel, deviceToken));
    // The race also handles the loser's failure, so a late timeout doesn't turn up as an unhandled
    // rejection.
    return Promise.race([answer, refusal]);
  }

  getUser(identity: string) {
    return this.ask<{ isOnline: boolean }>((socket) => socket.emitWithAck('getUser', identity));
  }

  async getConversationBySid(sid: string) {
    const record = await this.ask<ConversationRecord>((socket) =>
      socket.emitWithAck('getConversation', sid),
    );
    // A refusal has thrown in `ask` by now, so the record is there.
    return new Conversation(record, this);
  }

  async getSubscribedConversations() {
    const records = await this.ask<ConversationRecord[]>((socket) =>
      socket.emitWithAck('getConversations'),
    );
    return { items: records.map((record) => new Conversation(record, this)) };
  }

  async createConversation(names: { friendlyName: string; uniqueName: string }) {
    const record = await this.ask<ConversationRecord>((socket) =>
      socket.emitWithAck('createConversation', names),
    );
    return new Conversation(record, this);
  }

  async shutdown() {
    // Comes first because disconnecting an open socket reports "disconnected" at once.
    this.emitter.emit('connectionStateChanged', 'disconnecting');
    this.socket.disconnect();
  }

  /**
   * An arrow function, so that it can be handed to `map` and still find its client.
   */
  readonly toMessage = (record: MessageRecord): ConversationMessage => ({
    ...record,
    createdAt: new Date(record.createdAt),
    // Only asks the service. Lists that hold the message learn of it through messageRemoved.
    remove: () => this.ask((socket) => socket.emitWithAck('removeMessage', record.sid)),
  });

  /** Fails when the service refuses or doesn't answer in time. */
  async ask<Value>(question: (socket: Question) => Promise<Value | null>) {
    const answer = await question(this.socket.timeout(ANSWER_TIME));
    // Null alone means a refusal: false or an empty list is a valid answer and is returned.
    if (answer === null) throw new Error('The conversation service refuses');
    return answer;
  }
}
