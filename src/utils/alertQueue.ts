import type { AlertButton, AlertOptions } from 'react-native';

export type QueuedAlert = {
  id: number;
  title: string;
  message?: string;
  buttons: AlertButton[];
  options?: AlertOptions;
};

let queue: readonly QueuedAlert[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

const change = (next: readonly QueuedAlert[]) => {
  queue = next;
  for (const listener of listeners) listener();
};

/** The alerts that wait for an answer in the browser, the oldest shown first. */
export const alertQueue = {
  current: () => queue[0],
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  add(entry: Omit<QueuedAlert, 'id'>) {
    lastId += 1;
    change([...queue, { ...entry, id: lastId }]);
  },
  remove(id: number) {
    change(queue.filter((entry) => entry.id !== id));
  },
};
