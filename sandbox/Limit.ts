import { now } from './clock.ts';

type Event = { time: number; weight: number };

/** How often the same thing may happen within a time, or how much of it. */
export class Limit {
  private readonly most: number;
  private readonly span: number;
  private readonly events = new Map<string, Event[]>();

  constructor(most: number, span: number) {
    this.most = most;
    this.span = span;
  }

  private recent(key: string) {
    const since = now().getTime() - this.span;
    return (this.events.get(key) ?? []).filter(({ time }) => time > since);
  }

  isReached(key: string) {
    return this.recent(key).reduce((sum, { weight }) => sum + weight, 0) >= this.most;
  }

  count(key: string, weight = 1) {
    const events = [...this.recent(key), { time: now().getTime(), weight }];
    // Last, so that those to be forgotten come first: whoever guesses comes with ever new keys.
    this.forget(key);
    this.events.set(key, events);
    for (const known of this.events.keys()) {
      if (this.recent(known).length > 0) break;
      this.forget(known);
    }
  }

  /** Counts it, unless it has happened too often already. */
  admit(key: string, weight = 1) {
    if (this.isReached(key)) return false;
    this.count(key, weight);
    return true;
  }

  forget(key: string) {
    this.events.delete(key);
  }
}
