type Listener = (...values: unknown[]) => void;

/** What native modules, and the objects they share, tell their listeners by */
export class Emitter {
  listeners = new Map<string, Set<Listener>>();

  /** React Native's own emitter only announces here that somebody listens. */
  addListener(event: string, listener?: Listener) {
    const listeners = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, listener ? listeners.add(listener) : listeners);
    return { remove: () => void (listener && listeners.delete(listener)) };
  }
  removeListener(event: string, listener: Listener) {
    this.listeners.get(event)?.delete(listener);
  }
  removeListeners() {}
  removeAllListeners(event: string) {
    this.listeners.delete(event);
  }
  listenerCount(event: string) {
    return this.listeners.get(event)?.size ?? 0;
  }
  emit(event: string, ...values: unknown[]) {
    for (const listener of [...(this.listeners.get(event) ?? [])]) listener(...values);
  }
}

export class SharedObject extends Emitter {
  release() {}
}
