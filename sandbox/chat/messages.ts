import type { ChatAttachment } from '../../src/platform/chat/records.ts';
import { noteSign } from './users.ts';

export type Reaction = { type: string; user: number; created_at: Date };

/** A message as the service keeps it. People are accounts. */
export type Message = {
  id: string;
  cid: string;
  type: 'regular' | 'system' | 'deleted';
  /** Nobody writes the service's own messages. */
  author?: number;
  /** Whom they name */
  about?: number[];
  created_at: Date;
  updated_at: Date;
  deleted_at?: Date;
  text?: string;
  /** Of the sample talk: encrypted by its author when somebody first asks for it */
  plain?: string;
  attachments: ChatAttachment[];
  mentioned: number[];
  parent_id?: string;
  show_in_channel?: boolean;
  quoted?: Message;
  reactions: Reaction[];
  replies: Message[];
  pinned_by?: number;
};

export const newMessage = (
  message: Pick<Message, 'id' | 'cid' | 'created_at'> & Partial<Message>,
): Message => {
  if (message.author) noteSign(message.author, message.created_at);
  return {
    type: 'regular',
    updated_at: message.created_at,
    attachments: [],
    mentioned: [],
    reactions: [],
    replies: [],
    ...message,
  };
};

/** Unread until it is read, and the measure of when a channel was last used */
export const isNews = ({ type, parent_id, show_in_channel }: Message) =>
  type !== 'system' && (!parent_id || !!show_in_channel);

/** Messages that follow from their numbers and are made when somebody comes by. */
export type Made = {
  count: number;
  make: (index: number) => Message;
  idOf: (index: number) => string;
};

/** All messages of a channel in their order, those made by number first. */
export class History {
  private made: Made;
  private readonly held = new Map<number, Message>();
  private written: Message[] = [];
  private readonly places = new Map<string, number>();

  constructor(made: Made = { count: 0, make: () => neverMade(), idOf: String }) {
    this.made = made;
  }

  get length() {
    return this.made.count + this.written.length;
  }

  get last() {
    return this.at(this.length - 1);
  }

  at(index: number): Message | undefined {
    const message = this.look(index);
    if (message) this.keep(index, message);
    return message;
  }

  private keep(index: number, message: Message) {
    if (index < this.made.count) this.held.set(index, message);
  }

  /** Without keeping what was made for it */
  private look(index: number): Message | undefined {
    const { count, make } = this.made;
    if (index >= count) return this.written[index - count];
    return index < 0 ? undefined : (this.held.get(index) ?? make(index));
  }

  push(message: Message) {
    this.places.set(message.id, this.length);
    this.written.push(message);
  }

  indexOf(id: string) {
    const place = this.places.get(id);
    if (place !== undefined) return place;
    const index = Number(id.slice(id.lastIndexOf('-') + 1));
    return index < this.made.count && this.made.idOf(index) === id ? index : -1;
  }

  /** The place of the first message from this time on */
  indexFrom(time: Date) {
    let [low, high] = [0, this.length];
    while (low < high) {
      const middle = (low + high) >> 1;
      const message = this.look(middle);
      if (message && message.created_at < time) low = middle + 1;
      else high = middle;
    }
    return low;
  }

  slice(from: number, to: number) {
    const messages: Message[] = [];
    for (let index = Math.max(from, 0); index < Math.min(to, this.length); index += 1) {
      const message = this.at(index);
      if (message) messages.push(message);
    }
    return messages;
  }

  /** The newest ones that fit, without going through all. */
  findLast(fits: (message: Message) => boolean, count: number) {
    const found: Message[] = [];
    for (let index = this.length - 1; index >= 0 && found.length < count; index -= 1) {
      const message = this.look(index);
      if (!message || !fits(message)) continue;
      this.keep(index, message);
      found.push(message);
    }
    return found;
  }

  clear() {
    this.made = { ...this.made, count: 0 };
    this.written = [];
    this.places.clear();
    this.held.clear();
  }
}

const neverMade = (): never => {
  throw new Error('No messages are made by number here');
};
