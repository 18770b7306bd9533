const PAUSE = 3000;

/** Tells the others that the doctor types, at once and every 3 s, and that he has stopped. */
export class KeyStrokes {
  private parentId?: string;
  private startedAt = 0;
  private timer?: ReturnType<typeof setTimeout>;
  private readonly send: (type: 'typing.start' | 'typing.stop', parentId?: string) => Promise<void>;

  constructor(send: KeyStrokes['send']) {
    this.send = send;
  }

  async press(parentId?: string) {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.stop().catch(() => {}), PAUSE);
    const now = Date.now();
    if (this.parentId === parentId && now - this.startedAt < PAUSE) return;
    this.parentId = parentId;
    this.startedAt = now;
    await this.send('typing.start', parentId);
  }

  /** Does nothing for somebody who hasn't typed. */
  async stop() {
    clearTimeout(this.timer);
    if (!this.startedAt) return;
    this.startedAt = 0;
    await this.send('typing.stop', this.parentId);
  }

  /** Nobody is told any more. */
  end() {
    clearTimeout(this.timer);
    this.startedAt = 0;
  }
}
