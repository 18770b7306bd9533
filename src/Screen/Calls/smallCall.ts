import { createStore } from 'zustand/vanilla';

export type SmallCall = { name?: string; since: number; onOpen: () => void };

/** The talk that has been made small */
export const smallCall = createStore<SmallCall | undefined>(() => undefined);
