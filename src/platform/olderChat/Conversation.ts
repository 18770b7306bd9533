/*
 * Wraps one conversation's record and sends its requests through the client that made it. Dates
 * are parsed once in the constructor, and the fields aren't updated by later events, so fresh
 * values need a new object from the client. Requests fail as the client's `ask` does: on a refusal
 * or when no answer comes in time.
 */
import type { ConversationsClient } from './ConversationsClient';
import type { ConversationMessage, ConversationRecord, MessageRecord } from './records';

export class Conversation {
  readonly sid: string;
  readonly friendlyName: string;
  readonly createdAt: Date;
  readonly updatedAt: Date;
  readonly lastMessage?: { createdAt: Date };
  private readonly client: ConversationsClient;

  constructor(record: ConversationRecord, client: ConversationsClient) {
    this.sid = record.sid;
    this.friendlyName = record.friendlyName;
    this.createdAt = new Date(record.createdAt);
    this.updatedAt = new Date(record.updatedAt);
    // Stays undefined in a conversation without messages.
    this.lastMessage = record.lastMessage && {
      createdAt: new Date(record.lastMessage.createdAt),
    };
    this.client = client;
  }

  join() {
    return this.client.ask((socket) => socket.emitWithAck('joinConversation', this.sid));
  }

  /** The newest messages with an index up to the anchor, oldest first. */
  async getMessages(pageSize: number, anchor: number) {
    const items = await this.client.ask<MessageRecord[]>((socket) =>
      socket.emitWithAck('getMessages', this.sid, pageSize, anchor),
    );
    // toMessage can be passed without its object because it is an arrow function that keeps its
    // client.
    return { items: items.map(this.client.toMessage) };
  }

  setAllMessagesRead() {
    return this.client.ask((socket) => socket.emitWithAck('setAllMessagesRead', this.sid));
  }

  on(event: 'messageAdded' | 'messageRemoved', handler: (message: ConversationMessage) => void) {
    return this.client.on(event, (message) => {
      // The client reports messages of all joined conversations, so those of others are dropped
      // here.
      if (message.conversationSid === this.sid) handler(message);
    });
  }
}
