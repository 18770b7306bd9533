/**
 * Listeners by event. They hear of it later, never inside the operation that raises it; but not by a
 * timer, which would stand still while another app is in front.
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
