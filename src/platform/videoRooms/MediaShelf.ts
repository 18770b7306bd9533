/** The pictures that can be shown now, by the id of their track. */
export class MediaShelf {
  private readonly streams = new Map<string, MediaStream>();
  private readonly listeners = new Set<() => void>();

  readonly get = (trackId: string) => this.streams.get(trackId);

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** Without a stream there is no picture any more. */
  put(trackId: string, stream?: MediaStream) {
    if (stream) this.streams.set(trackId, stream);
    else this.streams.delete(trackId);
    this.report();
  }

  clear() {
    this.streams.clear();
    this.report();
  }

  private report() {
    for (const listener of this.listeners) listener();
  }
}
