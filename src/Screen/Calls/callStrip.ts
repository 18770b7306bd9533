import { createStore } from 'zustand/vanilla';

export type CallInStrip = { name?: string; since: number; onOpen: () => void };

/** The talk that has been made small */
export const callStrip = createStore<CallInStrip | undefined>(() => undefined);
