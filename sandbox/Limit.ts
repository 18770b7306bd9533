import { now } from './clock.ts';

/** How often the same thing may happen within a time. */
export class Limit {
  private readonly most: number;
  private readonly span: number;
  private readonly times = new Map<string, number[]>();

  constructor(most: number, span: number) {
    this.most = most;
    this.span = span;
  }

  private recent(key: string) {
    const since = now().getTime() - this.span;
    return (this.times.get(key) ?? []).filter((time) => time > since);
  }

  isReached(key: string) {
    return this.recent(key).length >= this.most;
  }

  count(key: string) {
    const times = [...this.recent(key), now().getTime()];
    // Last, so that those to be forgotten come first: whoever guesses comes with ever new keys.
    this.forget(key);
    this.times.set(key, times);
    for (const known of this.times.keys()) {
      if (this.recent(known).length > 0) break;
      this.forget(known);
    }
  }

  /** Counts it, unless it has happened too often already. */
  admit(key: string) {
    if (this.isReached(key)) return false;
    this.count(key);
    return true;
  }

  forget(key: string) {
    this.times.delete(key);
  }
}
