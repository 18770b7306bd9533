/**
 * A small event emitter. Listeners are called asynchronously, never inside the operation that
 * raises the event. It uses a microtask, since timers stop while the app is in the background.
 */
export const createEmitter = <Events extends object>() => {
  type Handler = (payload: never) => void;
  const listeners = new Map<keyof Events, Set<Handler>>();

  return {
    addListener<Event extends keyof Events>(
      event: Event,
      handler: (payload: Events[Event]) => void,
    ) {
      const handlers = listeners.get(event) ?? new Set();
      listeners.set(event, handlers.add(handler));
      return { remove: () => void handlers.delete(handler) };
    },
    removeAllListeners: (event: keyof Events) => void listeners.delete(event),
    emit<Event extends keyof Events>(event: Event, payload: Events[Event]) {
      queueMicrotask(() => {
        for (const handler of [...(listeners.get(event) ?? [])]) handler(payload as never);
      });
    },
  };
};
