import { createContext, use, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';

export type OldNote = { isFetching?: boolean; onReload: () => void };

/** What of a screen is old, and how many headers can say so */
const createNotes = () =>
  createStore<{ notes: OldNote[]; headers: number }>(() => ({ notes: [], headers: 0 }));

export const useNewNotes = () => useState(createNotes)[0];

/** For what lies over a screen: its header can't be seen. */
export const noHeader = createNotes();

export const OldNotes = createContext(noHeader);

/** For a header that shows them */
export const useOldNotes = () => {
  const store = use(OldNotes);
  useLayoutEffect(() => {
    if (store === noHeader) return;
    const count = (by: number) => store.setState(({ headers }) => ({ headers: headers + by }));
    count(1);
    return () => count(-1);
  }, [store]);
  return useStore(store, ({ notes }) => notes);
};

export const useHasHeader = () => useStore(use(OldNotes), ({ headers }) => headers > 0);

/** Has the header say that something is old, until it is drawn no more */
export const useOldNote = ({ isFetching, onReload }: OldNote) => {
  const store = use(OldNotes);
  const reload = useEffectEvent(onReload);
  useEffect(() => {
    const note = { isFetching, onReload: () => reload() };
    store.setState(({ notes }) => ({ notes: [...notes, note] }));
    return () =>
      store.setState(({ notes }) => ({ notes: notes.filter((other) => other !== note) }));
  }, [store, isFetching]);
};
