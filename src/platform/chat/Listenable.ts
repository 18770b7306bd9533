import { logFailure } from '../../utils/logFailure';
import type { ChatEvent } from './records';

export type Handler = (event: ChatEvent) => void;
export type Subscription = { unsubscribe(): void };

/** Something that chat events happen to. */
export class Listenable {
  private listeners: { type?: string; handler: Handler }[] = [];

  /** Every event, or those of one type. */
  on(handler: Handler): Subscription;
  on(type: string, handler: Handler): Subscription;
  on(...[first, second]: [Handler] | [string, Handler]): Subscription {
    const listener =
      typeof first === 'string' ? { type: first, handler: second as Handler } : { handler: first };
    this.listeners = [...this.listeners, listener];
    return {
      unsubscribe: () => {
        this.listeners = this.listeners.filter((held) => held !== listener);
      },
    };
  }

  /** A listener that fails keeps no other from hearing. */
  protected tell(event: ChatEvent) {
    for (const { type, handler } of this.listeners) {
      if (type && type !== event.type) continue;
      try {
        handler(event);
      } catch (failure) {
        logFailure(`A listener failed on ${event.type}`, failure);
      }
    }
  }
}
