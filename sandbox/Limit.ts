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

  isReached(key: string) {
    const recent = (this.times.get(key) ?? []).filter((time) => time > now().getTime() - this.span);
    this.times.set(key, recent);
    return recent.length >= this.most;
  }

  count(key: string) {
    this.times.set(key, [...(this.times.get(key) ?? []), now().getTime()]);
  }

  forget(key: string) {
    this.times.delete(key);
  }
}
