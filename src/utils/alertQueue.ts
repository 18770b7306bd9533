import type { AlertButton, AlertOptions } from 'react-native';
import { createStore } from 'zustand/vanilla';

type QueuedAlert = {
  id: number;
  title: string;
  message?: string;
  buttons: AlertButton[];
  options?: AlertOptions;
};

let lastId = 0;

const queue = createStore<readonly QueuedAlert[]>(() => []);

/** The alerts that wait for an answer in the browser and on Android, the oldest shown first. */
export const alertQueue = {
  ...queue,
  add(entry: Omit<QueuedAlert, 'id'>) {
    lastId += 1;
    queue.setState((waiting) => [...waiting, { ...entry, id: lastId }], true);
    return lastId;
  },
  remove: (id: number) =>
    queue.setState((waiting) => waiting.filter((entry) => entry.id !== id), true),
};
